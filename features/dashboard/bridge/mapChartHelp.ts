/*
 * Builds the help dialog of the map chart in one of two versions. The kind decides the title, the
 * wording about the marker and whether the paragraph on sizes comes first. The caller dispatches
 * what is returned.
 */
import { DIALOG_MAP_CHART_INFO, showDialog } from '@/core/feedback/dialogs';

const aboutSizes =
  'Bubble marker size increases with the number of days an alarm has been active, highlighting unattended alarms that have remained unresolved for longer periods. ';

/** "bubble" explains the marks, anything else the map. */
export const showMapChartInfoDialog = (kind: string) => {
  const isBubble = kind === 'bubble';
  const paragraphs = [
    ...(isBubble ? [aboutSizes] : []),
    `Long hold the ${isBubble ? 'bubble ' : ''}marker to view the alarm details. `,
    'Map chart is best viewed in landscape mode.',
  ];
  return showDialog({
    id: DIALOG_MAP_CHART_INFO,
    title: isBubble ? 'About Bubble Marker' : 'About Map Chart',
    message: paragraphs.join('\n\n'),
    isDismissible: true,
    buttons: [{ text: 'Ok', onPress: () => undefined }],
  });
};
