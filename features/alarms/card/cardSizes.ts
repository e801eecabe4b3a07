// Sizes and times that the card, its details and its timeline share.

/** The closed card, and the row on top of an open one. */
export const alarmTopCardHeight = 46;
/** Stands for the details' height until they have been measured. */
export const initialMinAlarmDetailHeightOnExpand = 124;
export const expandAnimationDelay = 2;
export const timelineColor = '#a5a5a5';
export const timeLineWidth = 1.5;
export const timelineCircleDia = 8;
export const step1Margin = -10;
export const step2Margin = -4;
