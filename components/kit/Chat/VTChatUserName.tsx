import { VTText } from '@/components/kit/VTText/VTText';
import { userAvatarColors } from '@/components/theme/Colors';
import { stringToColor } from '@/core/utils/colours';

// In the colour of the sender's avatar.
export const VTChatUserName = ({ userName }: { userName?: string }) => (
  <VTText fontWeight="medium" numberOfLines={1} color={stringToColor(userName ?? '', userAvatarColors)}>
    {userName ?? 'Unknown User'}
  </VTText>
);
