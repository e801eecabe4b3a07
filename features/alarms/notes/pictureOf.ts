import type { ChatMessage } from '@/components/kit/Chat/types';
import { formatDate } from '@/core/utils/formatDate';
import { decodeText } from '@/core/utils/urls';

/** The name of a file among the notes; a picture that is still being sent has none. */
const titleOf = (url: string): string => decodeText(/alarm_notes\/\d+\/([^?]*)/.exec(url)?.[1] || 'image.jpg');

/** A note's picture as the gallery shows it. */
export const pictureOf = ({ imageData, createdAt, user }: ChatMessage) => {
  if (!imageData?.url) return undefined;
  const title = titleOf(imageData.url);
  return {
    galleryImageData: [{ uri: imageData.url, title, downloadFileName: title }],
    customHeader: {
      title: `From - ${user.name ?? 'Unknown User'}`,
      subtitle: createdAt ? formatDate(createdAt, 'D MMM YYYY | hh:mm A') : '--',
    },
  };
};
