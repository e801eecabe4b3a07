/** As on the sensor's own label. */
export const axisColours: Readonly<Record<string, string>> = { X: 'red', Y: 'green', Z: 'blue' };
