// The way that a shaft takes, seen along each pair of axes.
import { type Direction, type Tone, tonesOf } from './machine';
import { inUnit } from './units';

const pointsOfTurn = 200;

/** Where the shaft is at each moment of a few turns, as far as tones of the band move it. */
function pathOf(tones: Tone[], turnSeconds: number): number[] {
  const moved = tones.map(tone => inUnit(tone, 'inches/second'));
  return Array.from({ length: 2 * pointsOfTurn }, (_, at) => {
    const seconds = (at * turnSeconds) / pointsOfTurn;
    // Another integral: from velocity to place, in thousandths of an inch.
    return moved.reduce(
      (sum, { hz, amplitude, phase }) =>
        sum + ((1000 * amplitude) / (2 * Math.PI * hz)) * Math.sin(2 * Math.PI * hz * seconds + phase - Math.PI / 2),
      0,
    );
  });
}

export type Band = { fmin: number; fmax: number };

export function orbitsOf(sensorId: number, event: number, speedHz: number, odr: number, band: Band) {
  const within = (direction: Direction) =>
    tonesOf(sensorId, event, direction).filter(({ hz }) => hz >= band.fmin && hz <= band.fmax && hz < odr / 2);

  const orbit = (across: Direction, up: Direction) => {
    const [toneAcross, toneUp] = [within(across)[0], within(up)[0]];
    const [xs, ys] = [pathOf(within(across), 1 / speedHz), pathOf(within(up), 1 / speedHz)];
    const radians = (toneUp?.phase ?? 0) - (toneAcross?.phase ?? 0);
    return {
      orbit_plot_data: toneAcross && toneUp ? xs.map((x, at) => [x, ys[at]!]) : [],
      phase_degrees: (radians * 180) / Math.PI,
      phase_radians: radians,
    };
  };

  return {
    horizontal_axial_orbit_plot: orbit('Horizontal', 'Axial'),
    horizontal_vertical_orbit_plot: orbit('Horizontal', 'Vertical'),
    vertical_axial_orbit_plot: orbit('Vertical', 'Axial'),
  };
}
