// Acts on the link that waits in the store, once it is known where the signed-in user belongs.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { toast, TOAST_LINK_WAITS } from '@/core/feedback/toasts';
import { selectLastBegunText, selectIsWorkUnsaved } from '@/core/feedback/unsavedWork';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { describeError } from '@/core/logging/describeError';
import type { AppRoutes, OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectIsSetUpRunning } from '@/features/device/add-device/public';
import { OrgSelectActions, selectOrgList } from '@/features/organisation/public';
import { describeLink } from '@/features/auth/links/query';
import { clearTheWay } from './clearTheWay';
import { findLinkedOrg } from './findLinkedOrg';
import { openLink, type OrganisationSwitch } from './openLink';

const useOrganisationSwitch = () => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(state => state.universalLinking);
  // A refused link waits, as an invitation may still open it: whenever the list comes anew it is tried again.
  const refused = useRef<object>(undefined);
  const { slug: currentSlug, setSlug } = useSlugContext();
  const { orgList } = useAppSelector(selectOrgList);
  return function handleSlugChangeFromUniversalLinking(slug: string): OrganisationSwitch {
    if (!setSlug || !slug) return 'refused';
    if (slug === currentSlug) return 'done';
    console.info(
      `inside handleSlugChangeFromUniversalLinking | Current Slug = ${currentSlug} and SLug from URL: ${slug}`,
    );
    const org = findLinkedOrg(orgList, slug);
    if (!org) {
      if (refused.current !== link)
        dispatch(toast({ title: 'Warning', message: 'Organization does not exist', kind: 'info' }));
      refused.current = link;
      console.warn('No Org/Suborgs Found with slug in Universal Linking URL');
      return 'refused';
    }
    console.info('Switching to slug from universal linking: ', org.slug);
    setSlug(org.slug);
    dispatch(OrgSelectActions.switchOrg(org));
    return 'begun';
  };
};

/**
 * This handler stands beside the drawer, not in it: it reaches the stacks through the screen that holds both.
 * Whatever lies over that screen goes: a second one on top would run every service of the signed-in user twice.
 */
const useDrawerNavigation = (): OpensScreens => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const dialogs = useAppSelector(state => state.framework.dialog);
  return {
    navigate: (...[stack, target]) => {
      clearTheWay(dialogs, dispatch);
      navigation.navigate('FeaturesLayout', { screen: stack, params: target } as AppRoutes['FeaturesLayout'], {
        pop: true,
      });
    },
  };
};

const opensLater = (text: string | undefined) =>
  toast({
    title: 'Opens later',
    message: `Your link opens as soon as ${text ? `you are done with ${text}` : 'this job is done'}.`,
    kind: 'info',
    id: TOAST_LINK_WAITS,
  });

export const PostAuthUniversalLinkingURLHandler = () => {
  const dispatch = useAppDispatch();
  const navigation = useDrawerNavigation();
  const link = useAppSelector(state => state.universalLinking);
  const orgs = useAppSelector(selectOrgList);
  const { slug } = useSlugContext();
  const switchTo = useOrganisationSwitch();
  // A link takes away the screens that lie over the drawer, and what they hold. A set-up is waited for without its
  // screen, too: its end is still to be read.
  const isSetUpRunning = useAppSelector(selectIsSetUpRunning);
  const isInWay = useAppSelector(selectIsWorkUnsaved) || isSetUpRunning;
  const begunText = useAppSelector(selectLastBegunText);
  const isWaiting = link.status === 'SUCCESS' && isInWay;
  useEffect(() => {
    if (isWaiting) dispatch(opensLater(begunText));
  }, [isWaiting, begunText, dispatch]);
  const isReady = link.status === 'SUCCESS' && orgs.status === 'SUCCESS' && orgs.orgList.length > 0 && !isInWay;

  const act = useLatestRef(async (isOver: () => boolean) => {
    console.debug('PostAuthUniversalLinkingURLHandler Deep Link universalLinking: ', describeLink(link));
    try {
      const ownEmail = await getSelfEmailId();
      // A newer link or list has started over meanwhile: a link must be acted on once.
      if (isOver()) return;
      openLink(link, { dispatch, navigation, ownEmail, switchTo });
    } catch (error) {
      console.error('Error in PostAuthUniversalLinkingURLHandler: ', describeError(error));
    }
  });
  useEffect(() => {
    if (!isReady) return;
    let isOver = false;
    void act.current(() => isOver);
    return () => {
      isOver = true;
    };
    // A link into another organisation goes on once the app is there: screens that are open close with the former one.
  }, [isReady, link, orgs, slug, act]);
  return null;
};
