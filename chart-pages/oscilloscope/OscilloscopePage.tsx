/** @jsxImportSource preact */
import { useEffect, useState } from 'preact/hooks';
import { Legend } from '../ui/Legend';
import { Safe } from '../ui/Safe';
import { Message, Waiting } from '../ui/states';
import { MarkedChart } from './MarkedChart';
import type { Page } from './page';

const usePageState = (page: Page) => {
  const [state, setState] = useState(page.get);
  useEffect(() => {
    const follow = () => setState(page.get());
    follow();
    return page.subscribe(follow);
  }, [page]);
  return state;
};

export const OscilloscopePage = ({ page }: { page: Page }) => {
  const state = usePageState(page);
  const { content, errorText, series, isSingleValue } = state;
  if (content === 'waiting') return <Waiting />;
  if (content === 'error') return <Message text={errorText} isError />;
  const entries = series.map(({ name, colour, isShown }, index) => ({ key: String(index), name, colour, isShown }));
  return (
    <Safe subject={series}>
      <div class="fill full">
        <MarkedChart page={page} state={state} />
        {!isSingleValue && <Legend entries={entries} onPress={key => page.pressLegend(Number(key))} />}
      </div>
    </Safe>
  );
};
