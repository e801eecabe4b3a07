import type { ReactNode } from 'react';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { customThemePaper } from '@/components/theme/theme';
import { makeStyles } from './styles';

export type VTDialogHeaderProps = { dialogTitle: ReactNode; rightComponent?: ReactNode };

const styles = makeStyles(customThemePaper);

/** The title bar of a dialog with a slot at its right end. The plain centred strip is VTDialogTitleStrip. */
export const VTDialogHeader = ({ dialogTitle, rightComponent }: VTDialogHeaderProps) => (
  <VTView style={styles.header}>
    {typeof dialogTitle === 'string' ? <VTText fontWeight="semiBold">{dialogTitle}</VTText> : dialogTitle}
    {rightComponent}
  </VTView>
);
