import { act, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { files } from '@/core/phone/files';
import type { DeviceRecord } from '@/core/records/device';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { getInitialPhotoData, keepTakenPhotos, setAsideTakenPhotos } from '@/features/device/photos/public';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { readTakenPhotos } from '@/framework/offline/takenPhotos';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { useVisit } from './useVisit';

const paramsOf = (id: number) => ({
  softDeviceInfo: { id } as DeviceRecord,
  provisionLinkType: ProvisionLinkType.ATTACH_DEVICE,
});
const [withPhotos, without] = [paramsOf(7), paramsOf(8)];
let ready: number[] = [];

const Screen = ({ params }: { params: typeof withPhotos }) => {
  if (useVisit(params, () => undefined).isReady) ready.push(params.softDeviceInfo.id);
  return null;
};

/** The screens that are there; one that slides away is there until it is gone. */
const openScreens = (...first: (typeof withPhotos)[]) => {
  let show: (...screens: typeof first) => void = () => undefined;
  const Screens = () => {
    const [screens, setScreens] = useState(first);
    useEffect(() => {
      show = (...next) => act(() => setScreens(next));
    }, []);
    return screens.map(params => <Screen key={params.softDeviceInfo.id} params={params} />);
  };
  const { state } = renderInApp(<Screens />, { slug: { slug: 'acme' } });
  return { show: (...screens: typeof first) => show(...screens), questions: () => state().framework.dialog.length };
};

beforeEach(async () => {
  ready = [];
  signInAs('ada');
  await clearAllOfflineDataTables();
  await files.writeText('/caches/taken.jpg', 'picture');
  const sensor = { deviceId: 7, slug: 'acme' };
  await keepTakenPhotos({ ...getInitialPhotoData(), install: { locallySelectedUri: '/caches/taken.jpg' } }, sensor);
  await setAsideTakenPhotos(sensor);
});

it('the question about left photos stays when the screen before has slid away', async () => {
  const { show, questions } = openScreens(without);
  await waitFor(() => expect(ready).toContain(8));
  show(without, withPhotos);
  await waitFor(() => expect(questions()).toBe(1));
  show(withPhotos);
  expect(questions()).toBe(1);
});

it('whoever has left at once is not asked over another screen', async () => {
  const { show, questions } = openScreens(withPhotos);
  show(without);
  await waitFor(() => expect(ready).toContain(8));
  // What is read from the phone comes in turn: whatever the first screen asked for has come by now.
  await act(() => readTakenPhotos());
  expect(questions()).toBe(0);
});
