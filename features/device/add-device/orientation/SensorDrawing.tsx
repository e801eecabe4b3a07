// The sensor as it sits on the machine, drawn from one body that is turned.
import Svg, { Line, Polygon, Text as SvgText } from 'react-native-svg';
import { axisColours } from './axisColours';
import { type AxisArrow, axisArrows, sensorShapes } from './sensorShape';
import { axesOf } from './turns';

const Arrow = ({ name, from, to }: AxisArrow) => {
  const beyond = [to[0] + (to[0] - from[0]) * 0.28, to[1] + (to[1] - from[1]) * 0.28 + 0.09];
  return (
    <>
      <Line x1={from[0]} y1={from[1]} x2={to[0]} y2={to[1]} stroke={axisColours[name]} strokeWidth={0.06} />
      <SvgText
        x={beyond[0]}
        y={beyond[1]}
        fill={axisColours[name]}
        fontSize={0.3}
        fontWeight="bold"
        textAnchor="middle"
      >
        {name}
      </SvgText>
    </>
  );
};

export const SensorDrawing = ({ id }: { id: string }) => {
  const axes = axesOf(id);
  const arrows = axisArrows(axes);
  return (
    <Svg width="100%" height="100%" viewBox="-2 -2 4 4">
      {arrows
        .filter(({ isBehind }) => isBehind)
        .map(arrow => (
          <Arrow key={arrow.name} {...arrow} />
        ))}
      {sensorShapes(axes).map(({ points, fill }) => (
        <Polygon
          key={`${fill} ${points.join(' ')}`}
          points={points.map(point => point.join(',')).join(' ')}
          fill={fill}
          stroke="#5c6b7d"
          strokeWidth={0.015}
        />
      ))}
      {arrows
        .filter(({ isBehind }) => !isBehind)
        .map(arrow => (
          <Arrow key={arrow.name} {...arrow} />
        ))}
    </Svg>
  );
};
