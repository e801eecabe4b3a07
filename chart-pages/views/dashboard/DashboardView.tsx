/** @jsxImportSource preact */
import { useEffect } from 'preact/hooks';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Awaited } from '../../ui/states';
import { initialDashboard, reduceDashboard } from './state';
import { usePlaceOnTurn } from './usePlaceOnTurn';
import { Widget } from './Widget';

export const DashboardView = ({ link }: { link: PageLink<'dashboard'> }) => {
  const [{ widgets, isScrollEnabled, isLandscape, isTablet, shown, replaced }, change] = useEvents(
    link,
    reduceDashboard,
    initialDashboard,
  );
  const board = usePlaceOnTurn(isLandscape, shown, next => change({ shown: next }));

  // Tells the app whether the shown widget is the first or the last. Of 3 widgets, place 0 sends
  // true and false, place 2 false and true; a single one sends true twice.
  useEffect(() => {
    if (!isLandscape) return;
    link.call('prevWidgetPressExhausted', shown === 0);
    link.call('nextWidgetPressExhausted', shown >= widgets.length - 1);
  }, [link, widgets, isLandscape, shown]);

  // Stands below the hooks, as they must run in the same order at each drawing, also while the
  // list is empty.
  if (widgets.length === 0) return <Awaited />;
  // A place outside the list has no record and draws nothing. Both layouts use this, with
  // `isAlone` telling them apart.
  const draw = (index: number) => {
    const record = widgets[index];
    return (
      record && (
        <Widget
          key={index}
          record={record}
          index={index}
          link={link}
          replaced={replaced.get(record)}
          isAlone={isLandscape}
        />
      )
    );
  };
  if (isLandscape) return <main class="single">{draw(shown)}</main>;
  return (
    <main ref={board} class={['board', isTablet && 'wide', !isScrollEnabled && 'held'].filter(Boolean).join(' ')}>
      {widgets.map((_record, index) => draw(index))}
    </main>
  );
};
