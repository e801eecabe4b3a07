// What the engine's side and the world around it both know of a phone.
export type System = 'android' | 'ios';

/** Of a phone: on its side or upright. */
export type Way = 'side' | 'upright';

export interface ScreenSize {
  width: number;
  height: number;
  scale: number;
}

export type Side = 'top' | 'right' | 'bottom' | 'left';
export type Insets = Record<Side, number>;

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
  pageX: number;
  pageY: number;
}

export interface Folders {
  documents: string;
  caches: string;
  bundle: string;
  pictures: string;
}

export interface Manifest {
  name: string;
  version: string;
  android?: { package?: string };
  ios?: { bundleIdentifier?: string };
}

/** How the app is started: by its icon unless one of these says otherwise. */
export interface Opening {
  openedBy?: string;
  openedByPush?: object;
}

export interface PhoneFacts extends Opening {
  system: System;
  isAndroid: boolean;
  isTablet: boolean;
  screen: ScreenSize;
  insets: Insets;
  folders: Folders;
  manifest: Manifest;
  /** The rights that the user has refused. */
  refused: string[];
}

/** What the wire carries as bytes or text. */
export interface Data {
  text?: string;
  base64?: string;
  from?: number;
  size?: number;
}

/** [serial number, tag, kind, props, serial numbers of its children] */
export type DrawnNode = [number, number, string, Record<string, unknown>, number[]];

export interface Commit {
  isFresh: boolean;
  top: number[];
  nodes: DrawnNode[];
}

export interface PropChange {
  tag: number;
  props: Record<string, unknown>;
}
