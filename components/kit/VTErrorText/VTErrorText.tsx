// An error line that unfolds under its field and folds away again.
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export type VTErrorTextProps = { error?: string | null };

export const VTErrorText = memo(({ error }: VTErrorTextProps) => {
  // The last error stays readable while its line folds away.
  const [shown, setShown] = useState(error);
  if (error && error !== shown) setShown(error);
  return (
    <VTCollapsible isOpen={Boolean(error)}>
      <VTView style={styles.content}>
        <VTText fontSize="h4" color={Colors.error} numberOfLines={2}>
          {shown}
        </VTText>
      </VTView>
    </VTCollapsible>
  );
});

const styles = StyleSheet.create({ content: { paddingTop: 4 } });
