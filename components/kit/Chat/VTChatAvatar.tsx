/*
 * Draws a circle with a user's initials on a colour derived from the name. VTChatUserName feeds
 * the same palette to the same function, so a name and its circle match.
 */
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { userAvatarColors } from '@/components/theme/Colors';
import { getContrastTextColor, stringToColor } from '@/core/utils/colours';
import { getUserInitials } from '@/core/utils/text';
import { avatarSize } from './chatSizes';

// Hidden, it still keeps its column free.
export const VTChatAvatar = ({ name, isHidden }: { name: string; isHidden?: boolean }) => {
  // Only the name goes in, so two users of the same name share a colour. The initials take their
  // colour from this one.
  const colour = stringToColor(name, userAvatarColors);
  return (
    <VTView style={[styles.circle, { backgroundColor: colour }, isHidden && styles.hidden]}>
      <VTText fontWeight="semiBold" color={getContrastTextColor(colour)}>
        {getUserInitials(name)}
      </VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({
  circle: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  hidden: { opacity: 0 },
});
