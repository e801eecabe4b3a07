// The pending choice and which organisation is unfolded.
import { useCallback, useMemo, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { VTHapticFeedback } from '@/components/utility';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import type { OrganizationRecord } from '../types';
import { chosenOrg, chosenSubOrg, sectionsOf, stateOnOpening, type OrgSection, type SubOrgRow } from './choice';

/**
 * Applies to the next layout change, so it has to be called before the state is set.
 */
const animateUnfolding = () =>
  LayoutAnimation.configureNext(
    LayoutAnimation.create(
      expandCollapseAnimationDuration,
      LayoutAnimation.Types.easeInEaseOut,
      LayoutAnimation.Properties.opacity,
    ),
  );

export const useOrgChoice = (orgList: readonly OrganizationRecord[], currentSlug: string | undefined) => {
  const sections = useMemo(() => sectionsOf(orgList), [orgList]);
  // The initialiser runs on the first render only: a `currentSlug` that changes later doesn't
  // overwrite a pending choice.
  const [state, setState] = useState(() => stateOnOpening(sections, currentSlug));

  const pressOrg = useCallback((section: OrgSection) => {
    animateUnfolding();
    // Replaces the whole state. `chosenOrg` gives no `expandedSlug`, so whatever was unfolded
    // folds away.
    setState(chosenOrg(section));
  }, []);

  const pressSubOrg = useCallback((subOrg: SubOrgRow) => setState(chosenSubOrg(subOrg)), []);

  const pressCaret = useCallback((slug: string) => {
    VTHapticFeedback.tap();
    animateUnfolding();
    // Keeps the choice and its text. Reading `last` spares the callback a dependency and lets
    // quick presses add up: 'acme' unfolded, then folded, then unfolded again.
    setState(last => ({ ...last, expandedSlug: last.expandedSlug === slug ? undefined : slug }));
  }, []);

  return { sections, state, pressOrg, pressSubOrg, pressCaret };
};
