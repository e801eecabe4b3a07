// A machine with somebody beside it, who shows from where it is looked at.
import Svg, { Circle, G, Line, Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/Colors';
import type { MachineType } from '@/core/records/orientation';

const line = { stroke: Colors.primaryVariant, strokeWidth: 3, fill: 'none' } as const;
const body = { stroke: Colors.primaryVariant, strokeWidth: 3, fill: '#dce6f1' } as const;

const Person = () => (
  <G {...line} strokeLinecap="round">
    <Circle cx={236} cy={44} r={11} fill={Colors.background} />
    <Path d="M236 56 V98 M236 68 L216 82 M236 68 L254 84 M236 98 L224 132 M236 98 L248 132" />
  </G>
);

const Motor = () => (
  <G>
    <Rect x={40} y={52} width={96} height={64} rx={8} {...body} />
    {[58, 74, 90, 106].map(x => (
      <Line key={x} x1={x} y1={60} x2={x} y2={108} {...line} />
    ))}
    <Rect x={136} y={76} width={34} height={14} {...body} />
    <Path d="M178 62 a26 26 0 0 1 0 42 m0 0 l10 -2 m-10 2 l1 -10" {...line} />
    <Path d="M48 116 V132 H128 V116" {...body} />
  </G>
);

const Piston = () => (
  <G>
    <Rect x={36} y={56} width={84} height={56} rx={4} {...body} />
    <Rect x={66} y={60} width={18} height={48} fill={Colors.primary} />
    <Line x1={84} y1={84} x2={150} y2={84} {...line} strokeWidth={6} />
    <Circle cx={164} cy={84} r={18} {...body} />
    <Path d="M130 58 H174 m0 0 l-8 -6 m8 6 l-8 6 M130 58 l8 -6 m-8 6 l8 6" {...line} />
    <Path d="M44 112 V132 H176 V104" {...line} />
  </G>
);

export const MachineDrawing = ({ machineType }: { machineType: MachineType }) => (
  <Svg width="100%" height={170} viewBox="0 0 280 160" preserveAspectRatio="xMinYMid">
    <Line x1={16} y1={133} x2={264} y2={133} stroke={Colors.borderBlueGrey} strokeWidth={2} />
    {machineType === 'Rotating Machine' ? <Motor /> : <Piston />}
    <Person />
  </Svg>
);
