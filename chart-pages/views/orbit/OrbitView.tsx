/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import '../../charts/lineExtras';
import { Chart } from '../../charts/Chart';
import type { Room } from '../../charts/plan';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Message, Waiting } from '../../ui/states';
import { orbitPlan } from './orbitPlan';
import { type Orbit, type OrbitState, reduceOrbit } from './state';

const initial: OrbitState = { kind: 'loading' };

const phaseText = ({ degrees, radians }: Orbit) =>
  [degrees !== null && `${Number(degrees.toFixed(2))}°`, radians !== null && `${Number(radians.toFixed(3))} rad`]
    .filter(Boolean)
    .join(' | ');

const OrbitChart = ({ orbit }: { orbit: Orbit }) => {
  const makePlan = useMemo(() => (room: Room) => orbitPlan(orbit, room), [orbit]);
  const phase = phaseText(orbit);
  return (
    <div class="fill full">
      <header class="heading">
        <h2 class="strong">{orbit.title}</h2>
        {phase && <p class="quiet small">Phase: {phase}</p>}
      </header>
      <Chart makePlan={makePlan} label={`Orbit ${orbit.title}`} />
    </div>
  );
};

export const OrbitView = ({ link }: { link: PageLink<'orbit_plot'> }) => {
  const [state] = useEvents(link, reduceOrbit, initial);
  if (state.kind === 'loading') return <Waiting />;
  if (state.kind === 'error') return <Message text={state.text} isError />;
  return state.orbit.points.length > 0 ? <OrbitChart orbit={state.orbit} /> : <Message text="No data found" />;
};
