const area = 'FEATURES/DEVICE/PHOTOS';

/** A tile's own id ends in its place: "INSTALL", "ADDITIONAL_PHOTO_1". */
export const DevicePhotosTestIDs = {
  TILE: `${area}/TILE`,
  BTN_REMOVE: `${area}/BTN_REMOVE`,
  BTN_ADD_OPTIONAL: `${area}/BTN_ADD_OPTIONAL`,
  BTN_DIALOG_BACK: `${area}/DIALOG/BTN_BACK`,
  BTN_LIBRARY: `${area}/DIALOG/BTN_LIBRARY`,
  BTN_CAMERA: `${area}/DIALOG/BTN_CAMERA`,
  DIALOG_BACKDROP: `${area}/DIALOG/BACKDROP`,
  PROGRESS: `${area}/PROGRESS`,
  EDIT_PREVIEW: `${area}/EDIT/PREVIEW`,
  BTN_EDIT_BACK: `${area}/EDIT/BTN_BACK`,
  BTN_EDIT_CONFIRM: `${area}/EDIT/BTN_CONFIRM`,
  BTN_EDIT_CANCEL: `${area}/EDIT/BTN_CANCEL`,
} as const;
