// Measures that the sidebar's rows and groups share, so that pictures and texts stand in one line.
export const menuHeight = 55;
export const optionHeight = 46;
export const pictureWidth = 30;
export const pictureStart = 36;
export const defaultIconHeight = 28;
export const defaultActiveOpacity = 0.7;
export const itemMarginVertical = 4;
