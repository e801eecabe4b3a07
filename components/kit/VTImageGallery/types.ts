export type GalleryImageEntry = {
  // Network address or local file.
  uri: string;
  title?: string;
  subtitle?: string;
  // Its name in the phone's gallery.
  downloadFileName: string;
};

export type GalleryEdit = {
  enabled: boolean;
  // Gets the cut picture; showing it is the screen's business.
  postImageEdit: (path: string, index: number) => Promise<unknown>;
};

export type GalleryHeader = { title?: string; subtitle?: string };

export type GalleryPagerHandle = { setIndex: (index: number) => void };
