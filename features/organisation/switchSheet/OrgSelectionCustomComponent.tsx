// Content of the "Switch Organization" sheet: organisations that unfold, and a footer that confirms the choice.
import { BottomSheetSectionList } from '@gorhom/bottom-sheet';
import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/utility';
import { TOAST_SWITCHED_ORG } from '@/core/feedback/toastIds';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';
import type { OrganizationRecord } from '../types';
import type { OrgChoice, OrgSection, SubOrgRow } from './choice';
import { OrgHeaderItem } from './OrgHeaderItem';
import { footerHeight, OrgSelectionFooter, useFooterDistance } from './OrgSelectionFooter';
import { layoutOf } from './rowLayout';
import { SuborgItem } from './SuborgItem';
import { useOrgChoice } from './useOrgChoice';
import { useScrollToChoice } from './useScrollToChoice';

interface Props {
  orgList: readonly OrganizationRecord[];
  /** Absent while the user has never chosen. */
  currentSlug?: string;
  /**
   * Called with the pending choice when Select is pressed; a press on a row changes the sheet's
   * own state and doesn't reach this.
   */
  onOrgSuborgSelect: (choice: OrgChoice) => void;
  testID: string;
}

/**
 * A scroll that the list can't make is dropped without another try; the choice then just isn't
 * brought into view.
 */
const ignore = () => undefined;

export const OrgSelectionCustomComponent = ({ orgList, currentSlug, onOrgSuborgSelect, testID }: Props) => {
  const dispatch = useAppDispatch();
  const { sections, state, pressOrg, pressSubOrg, pressCaret } = useOrgChoice(orgList, currentSlug);
  const { choice, text, expandedSlug } = state;
  // The folded sections are made once, so that unfolding one organisation doesn't draw the headers of the others again.
  const folded = useMemo(() => sections.map((section): OrgSection => ({ ...section, data: [] })), [sections]);
  // Puts the full section in the place of the unfolded one and keeps the same folded objects for
  // the others. With Acme unfolded, the list gets Acme with its two rows and Beta with none.
  // `place` fits both arrays because `folded` is mapped from `sections` in the same order. Without
  // an `expandedSlug`, everything stays folded.
  const shownSections = useMemo(
    () => folded.map((section, place) => (section.slug === expandedSlug ? (sections[place] ?? section) : section)),
    [folded, sections, expandedSlug],
  );
  // Taken from the full sections: in the shown ones a folded organisation has no rows, so its
  // caret would vanish and it could not be unfolded again.
  const withSubOrgs = useMemo(
    () => new Set(sections.filter(({ data }) => data.length > 0).map(({ slug }) => slug)),
    [sections],
  );
  // Must follow the shown sections, because unfolding moves what lies below. Beta's header starts
  // at 52 while Acme is folded, and at 52 + 48 + 48 = 148 once Acme's two rows are shown.
  const layouts = useMemo(() => layoutOf(shownSections), [shownSections]);
  // Also gets the shown sections, so a chosen row that is folded away leads to the header of its
  // organisation.
  const { listRef, onLayout } = useScrollToChoice(shownSections, state);
  // The footer takes its distance from the same hook, so the list's lower margin ends where the
  // footer stands.
  const distance = useFooterDistance();

  // Stays the same function while the choice and its text do, so a press on a caret doesn't redraw
  // the memoised footer.
  const select = useCallback(() => {
    // Before the first choice the button has no effect at all: no haptic, no callback and no
    // toast.
    if (!choice) return;
    VTHapticFeedback.soft();
    onOrgSuborgSelect(choice);
    dispatch(
      toast({
        title: 'Organization switched',
        message: text,
        kind: 'message',
        timeoutMs: 5000,
        id: TOAST_SWITCHED_ORG,
      }),
    );
  }, [choice, text, onOrgSuborgSelect, dispatch]);

  // A row counts as chosen only if its parent fits too, so equal slugs below two organisations
  // aren't both marked. The row's test id names both slugs for the same reason.
  return (
    <VTView style={styles.sheet}>
      <BottomSheetSectionList<SubOrgRow, OrgSection>
        ref={listRef}
        sections={shownSections}
        keyExtractor={({ slug }) => slug}
        renderSectionHeader={({ section }) => (
          <OrgHeaderItem
            section={section}
            isChosen={section.slug === choice?.orgSlug}
            isExpanded={section.slug === expandedSlug}
            hasSubOrgs={withSubOrgs.has(section.slug)}
            onPress={pressOrg}
            onCaretPress={pressCaret}
            testID={`${testID}/${section.slug}`}
          />
        )}
        renderItem={({ item }) => (
          <SuborgItem
            subOrg={item}
            isChosen={item.slug === choice?.suborgSlug && item.parentSlug === choice.orgSlug}
            onPress={pressSubOrg}
            testID={`${testID}/${item.slug}/${item.parentSlug}`}
          />
        )}
        getItemLayout={(_, index) => layouts[index] ?? { length: 0, offset: 0, index }}
        keyboardShouldPersistTaps="handled"
        stickySectionHeadersEnabled
        initialNumToRender={20}
        maxToRenderPerBatch={20}
        onScrollToIndexFailed={ignore}
        onLayout={onLayout}
        style={{ marginBottom: distance }}
        contentContainerStyle={styles.content}
        testID={`${testID}/LIST`}
        accessibilityLabel={`${testID}/LIST`}
      />
      <OrgSelectionFooter text={text} onSelect={select} testID={`${testID}/FOOTER`} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  // The last rows can be scrolled above the footer.
  content: { paddingBottom: footerHeight },
});
