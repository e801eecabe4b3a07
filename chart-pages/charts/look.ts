import { fontFamily, ink } from '../styles/palette';

/** Charts that move by themselves would jump under the finger. A canvas can't inherit its type from the page. */
export const chartLook = { animation: false, textStyle: { fontFamily, color: ink.text } } as const;

export const legendLook = {
  type: 'scroll',
  bottom: 0,
  icon: 'circle',
  itemWidth: 9,
  itemHeight: 9,
  itemGap: 14,
  // A legend with several pages cuts off what is higher than its line, so the line is higher than the letters.
  textStyle: { color: ink.text, fontSize: 11, lineHeight: 18 },
  pageIconSize: 11,
} as const;
