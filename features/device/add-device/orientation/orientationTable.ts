// The 24 ways in which a sensor can sit on a machine, and which one each quarter turn leads to.
import { defaultDeviceOrientationId } from '@/core/config/constants';

export const directions = ['up', 'right', 'down', 'left'] as const;
export type Direction = (typeof directions)[number];

/** The first number tells which axes are axial, horizontal and vertical, the second how the sensor is turned. */
export type OrientationEntry = Readonly<{ id: string } & Record<Direction, string>>;

const rows = `1.1 5.4 2.2 5.1 2.1
1.2 5.3 2.1 5.2 2.2
1.3 5.2 2.4 5.3 2.3
1.4 5.1 2.3 5.4 2.4
2.1 4.3 1.1 4.1 1.2
2.2 4.4 1.2 4.2 1.1
2.3 4.1 1.3 4.3 1.4
2.4 4.2 1.4 4.4 1.3
3.1 6.3 4.2 6.1 4.3
3.2 6.2 4.4 6.4 4.1
3.3 6.1 4.1 6.3 4.4
3.4 6.4 4.3 6.2 4.2
4.1 2.1 3.2 2.3 3.3
4.2 2.2 3.4 2.4 3.1
4.3 2.3 3.1 2.1 3.4
4.4 2.4 3.3 2.2 3.2
5.1 1.1 6.4 1.4 6.1
5.2 1.2 6.2 1.3 6.3
5.3 1.3 6.1 1.2 6.4
5.4 1.4 6.3 1.1 6.2
6.1 3.1 5.1 3.3 5.3
6.2 3.4 5.4 3.2 5.2
6.3 3.3 5.2 3.1 5.4
6.4 3.2 5.3 3.4 5.1`;

export const orientationViewerMap: readonly OrientationEntry[] = rows.split('\n').map(row => {
  const [id = '', up = '', right = '', down = '', left = ''] = row.split(' ');
  return { id, up, right, down, left };
});

const byId = new Map(orientationViewerMap.map(entry => [entry.id, entry]));

export const findOrientation = (id?: string): OrientationEntry | undefined => (id ? byId.get(id) : undefined);

/** An unknown id shows the usual way. */
export const orientationToShow = (id?: string): OrientationEntry =>
  findOrientation(id) ?? findOrientation(defaultDeviceOrientationId) ?? orientationViewerMap[0]!;
