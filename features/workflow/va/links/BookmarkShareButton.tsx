/*
 * Draws a share button whose press turns the current slug and the analysis settings in the store
 * into a link and hands it to shareBookmarkURL. The caller supplies linkOf, so one button serves
 * every kind of trend link that can be built from these two values.
 */
import { StyleSheet } from 'react-native';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getVAQSettingsState } from '../selectors';
import type { VASettings } from '../types';
import { shareBookmarkURL } from './shareBookmark';

/** Shares a link that opens the same trend analysis. */
export const BookmarkShareButton = ({
  linkOf,
  testID,
}: {
  linkOf: (slug: string, settings: VASettings) => string;
  testID: string;
}) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const settings = useAppSelector(getVAQSettingsState);
  const share = () => {
    // The link is built at the press, from the settings of the latest render. An empty or missing
    // slug shares nothing and leaves only a warning in the console.
    if (slug) shareBookmarkURL(dispatch, linkOf(slug, settings));
    else console.warn('Unable to generate bookmark as slug is not defined');
  };
  return (
    <VTTooltipButton
      tooltip="Share bookmark"
      iconButtonProps={{ iconType: 'SimpleLineIcons', iconName: 'share', iconColor: Colors.primaryVariant }}
      size={22}
      onPress={share}
      viewStyle={styles.button}
      testID={testID}
    />
  );
};

// As high as the round buttons that stand beside it.
const styles = StyleSheet.create({ button: { height: 38, justifyContent: 'center' } });
