/*
 * Shows one showroom page under its title and puts it into a scroll view, unless the page says
 * that it scrolls by itself. The back button is there only if the parent passes onBack, which also
 * decides where it leads.
 */
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { ShowroomPage } from './pages';

type PageViewProps = { page: ShowroomPage; onBack?: () => void };

export const PageView = ({ page, onBack }: PageViewProps) => {
  // Page needs its capital letter, or JSX would take it for a built-in element. With ownsScroll it
  // also goes without the padding and the width limit of the scroll view's content.
  const { title, Page, ownsScroll } = page;
  return (
    <VTView style={styles.fill}>
      <VTHStack style={styles.header}>
        {onBack ? <VTIconButton icon="chevron-left" onPress={onBack} testID="SHOWROOM/BTN_BACK" /> : null}
        <VTText fontSize="h2" fontWeight="semiBold">
          {title}
        </VTText>
      </VTHStack>
      {ownsScroll ? (
        <Page />
      ) : (
        <VTKeyboardAvoidingScrollView contentContainerStyle={styles.content}>
          <Page />
        </VTKeyboardAvoidingScrollView>
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { minHeight: 52, alignItems: 'center', paddingHorizontal: 16 },
  content: { paddingHorizontal: 16, paddingBottom: 40, gap: 24, maxWidth: 720 },
});
