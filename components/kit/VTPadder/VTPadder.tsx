import { VTView } from '@/components/kit/VTView/VTView';

export type VTPadderProps = { padding: number };

export const VTPadder = ({ padding }: VTPadderProps) => <VTView style={{ padding }} />;
