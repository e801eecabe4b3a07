export interface PickedImage {
  /** an address that views show and the file service reads */
  path: string;
  mime: string;
  width: number;
  height: number;
  size: number;
  filename?: string;
}

export interface PickedDocument {
  uri: string;
  name?: string;
  mime?: string;
  size?: number;
}

/** "refused": the permission is missing. */
export type Picked<T> = { kind: 'picked'; item: T } | { kind: 'cancelled' } | { kind: 'refused' };

/** "unavailable": the phone has no camera. */
export type TakenPhoto = Picked<PickedImage> | { kind: 'unavailable' };

export interface Pickers {
  /** One picture as a JPEG file of the app's own, uncropped, at most 800 by 600 pixels. */
  pickPhoto(source: 'camera' | 'library'): Promise<TakenPhoto>;
  pickFromCamera(): Promise<Picked<PickedImage>>;
  /** Photos only, cropped freely by the user where the phone has a cropper. */
  pickFromGallery(): Promise<Picked<PickedImage>>;
  /** Lets the user cut a free-style part out of a picture file, whose size in pixels is given. */
  cropImage(path: string, size: { width: number; height: number }): Promise<Picked<PickedImage>>;
  /** One document of one of the types ("application/pdf", "text/csv"). */
  pickDocument(types: string[]): Promise<Picked<PickedDocument>>;
}
