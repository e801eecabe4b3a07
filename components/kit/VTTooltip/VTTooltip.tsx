import type { ReactElement } from 'react';
import { Tooltip } from 'react-native-paper';
import { useUpdateKeyWhenOutOfFocus } from '@/components/hooks/useUpdateKeyWhenOutOfFocus';
import { heldAnchor } from './heldAnchor';

export type VTTooltipProps = { title: string; children: ReactElement };

const leaveDelayMs = 500;

export const VTTooltip = ({ title, children }: VTTooltipProps) => {
  const key = useUpdateKeyWhenOutOfFocus();
  return (
    <Tooltip key={key} title={title} leaveTouchDelay={leaveDelayMs}>
      {heldAnchor(children)}
    </Tooltip>
  );
};
