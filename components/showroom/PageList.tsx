/*
 * Draws the showroom's titles as a list of links and hands the id of a pressed one to the parent,
 * which decides what is shown. With isWide the list is a column of fixed width beside the page,
 * else it fills the room it gets.
 */
import { Pressable, StyleSheet } from 'react-native';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { pages } from './pages';

/**
 * Without a shownId no row is marked, as on a narrow window, where the list stands alone.
 */
type PageListProps = { shownId?: string; isWide: boolean; onChoose: (id: string) => void };

export const PageList = ({ shownId, isWide, onChoose }: PageListProps) => (
  <VTScrollView style={isWide ? styles.beside : styles.whole} contentContainerStyle={styles.content}>
    <VTText fontSize="h1" fontWeight="semiBold" style={styles.title}>
      Showroom
    </VTText>
    {pages.map(({ id, title }) => (
      <Pressable key={id} role="link" onPress={() => onChoose(id)} style={[styles.row, id === shownId && styles.shown]}>
        <VTText fontWeight={id === shownId ? 'semiBold' : 'regular'}>{title}</VTText>
      </Pressable>
    ))}
  </VTScrollView>
);

/**
 * React Native's scroll views grow by default, so beside turns that off to stay 260 wide.
 */
const styles = StyleSheet.create({
  whole: { flex: 1, backgroundColor: Colors.background },
  beside: {
    flexGrow: 0,
    width: 260,
    backgroundColor: Colors.background,
    borderEndWidth: 1,
    borderEndColor: Colors.borderGreySecondary,
  },
  content: { paddingVertical: 16 },
  title: { marginHorizontal: 16, marginBottom: 12 },
  row: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  shown: { backgroundColor: Colors.backgroundTertiary },
});
