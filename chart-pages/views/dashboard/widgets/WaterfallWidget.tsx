/** @jsxImportSource preact */
import { useMemo, useState } from 'preact/hooks';
import { isRecord } from '@/core/utils/records';
import { PlayButton, usePlayback } from '../../../ui/PlayButton';
import { Message } from '../../../ui/states';
import { defaultView } from '../../waterfall/projection';
import { limitsOf, readSpectra } from '../../waterfall/spectra';
import { WaterfallChart } from '../../waterfall/WaterfallChart';
import type { WidgetProps } from '../Widget';
import { textOf } from '../../../format/text';

const widgetView = {
  ...defaultView,
  lineGap: 8,
  margins: { marginLeft: 44, marginRight: 12, marginTop: 20, marginBottom: 42 },
};

export const WaterfallWidget = ({ record, index, link }: WidgetProps) => {
  const [view, setView] = useState(widgetView);
  const spectra = useMemo(() => readSpectra(isRecord(record.data) ? record.data : {}, 'Hz'), [record.data]);
  const { place, toggle } = usePlayback(spectra.length);
  const limits = useMemo(() => ({ x: limitsOf(spectra, 'xs'), y: limitsOf(spectra, 'ys') }), [spectra]);
  const { x, y } = limits;
  const settings = isRecord(record.chartSettings) ? record.chartSettings : {};
  const yUnit = typeof settings.unit === 'string' ? settings.unit : '';
  const scene = useMemo(
    () => (x && y ? { spectra, x, y, view, isMonochrome: true, xUnit: 'Hz', yUnit } : null),
    [spectra, x, y, view, yUnit],
  );
  const chooseEvents = () =>
    link.call('openWaterfallEventBottomSheet', { chartOptionIndex: Number(record.chartOptionIndex ?? index) });

  return (
    <div class="fill">
      <div class="bar">
        <span class="quiet small grow">{textOf(record.deviceName)}</span>
        {scene && (
          <PlayButton
            isPlaying={place !== null}
            onPress={() => {
              link.call('playBtnPressHaptics');
              toggle();
            }}
          />
        )}
        <button type="button" class="action" onClick={chooseEvents}>
          Events
        </button>
      </div>
      {scene && x && y && !record.warning ? (
        <WaterfallChart scene={scene} limits={{ x, y }} onTurned={setView} marked={place} />
      ) : (
        <Message text={textOf(record.warning ?? 'No data found')} />
      )}
    </div>
  );
};
