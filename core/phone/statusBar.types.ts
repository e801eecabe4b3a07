export interface StatusBarLook {
  /** What the bar writes in; left out, it stays as it is. */
  content?: 'light' | 'dark';
  /** Android only */
  background?: string;
  /** Android only: the bar lies over the screen */
  translucent?: boolean;
}

export interface SystemBars {
  setStatusBar(look: StatusBarLook): void;
  /** Background of the bar at the bottom of Android screens. */
  setNavigationBarColour(colour: string): void;
  /** Hides both bars until a swipe shows them for a while; showing them leaves full screen. */
  setSystemBarsHidden(hidden: boolean): void;
}
