type Device = { os: 'android' | 'ios'; pixelRatio: number; height: number };

const normalAndroid: Device = { os: 'android', pixelRatio: 3, height: 800 };
const smallAndroid: Device = { os: 'android', pixelRatio: 2, height: 599 };
const normalIphone: Device = { os: 'ios', pixelRatio: 3, height: 800 };
const smallIphone: Device = { os: 'ios', pixelRatio: 2, height: 568 };

// Sizes are fixed when the theme is loaded, so each device loads it anew.
const themeOn = ({ os, pixelRatio, height }: Device) => {
  jest.resetModules();
  jest.doMock('react-native', () => ({
    Platform: { OS: os, isPad: false },
    Dimensions: { get: () => ({ width: 360, height }) },
    PixelRatio: { get: () => pixelRatio },
  }));
  jest.doMock('@/core/phone/device', () => ({ isTabletDevice: () => false }));
  return {
    ...(require('./fonts') as typeof import('./fonts')),
    ...(require('./metrics') as typeof import('./metrics')),
  };
};

test.each<[string, Device, number, number, number]>([
  ['normal Android', normalAndroid, 24, 14, 20],
  ['small Android', smallAndroid, 22, 12, 18],
  ['normal iPhone', normalIphone, 26, 16, 22],
  ['small iPhone', smallIphone, 24, 14, 20],
])('type sizes on a %s device', (_name, device, h1, plain, twenty) => {
  const { getFontSize } = themeOn(device);
  expect([getFontSize('h1'), getFontSize(), getFontSize('h9' as 'h1'), getFontSize(20)]).toEqual([
    h1,
    plain,
    plain,
    twenty,
  ]);
});

test.each([
  [2, 599, true],
  [2, 600, false],
  [3, 550, false],
])('a display of ratio %s and height %s is small: %s', (pixelRatio, height, isSmall) => {
  expect(themeOn({ os: 'android', pixelRatio, height }).isSmallDevice).toBe(isSmall);
});

test('an unknown weight gets the regular face', () => {
  const { getFontFamily } = themeOn(normalAndroid);
  expect([getFontFamily('semiBold'), getFontFamily('bold' as 'medium'), getFontFamily('toString' as 'medium')]).toEqual(
    ['Poppins-SemiBold', 'Poppins-Regular', 'Poppins-Regular'],
  );
});
