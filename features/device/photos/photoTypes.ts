// The kinds of photos that document how a sensor is installed, in the order in which they are shown.
export const PhotoType = {
  OVERALL_MACHINE: 'overall_machine',
  INSTALL: 'install',
  NAME_PLATE: 'name_plate',
  ADDITIONAL_PHOTO: 'additional_photo',
} as const;
export type PhotoType = (typeof PhotoType)[keyof typeof PhotoType];

export type MandatoryPhotoType = Exclude<PhotoType, 'additional_photo'>;
export const mandatoryPhotoTypes: readonly MandatoryPhotoType[] = ['overall_machine', 'install', 'name_plate'];

export const devicePhotoTextMap: Readonly<Record<PhotoType, string>> = {
  overall_machine: 'Overall Machine View',
  install: 'Device Install View',
  name_plate: 'Machine Nameplate',
  additional_photo: 'Optional Photo',
};

/** The place of one photo. Only optional ones are counted, from 0. */
export interface PhotoTypeWithIndex {
  type: PhotoType;
  additionalPhotoIndex?: number;
}

const additional = `${PhotoType.ADDITIONAL_PHOTO}_`;

/** As the offline database names a place, and the photo's file. */
export const photoTypeToDBType = ({ type, additionalPhotoIndex }: PhotoTypeWithIndex): string => {
  if (type !== PhotoType.ADDITIONAL_PHOTO) return type;
  if (additionalPhotoIndex === undefined) console.warn('An optional photo without a place is taken for the first');
  return `${additional}${additionalPhotoIndex ?? 0}`;
};

export const dBTypeToPhotoTypeWithIndex = (dbType: string): PhotoTypeWithIndex =>
  dbType.startsWith(additional)
    ? { type: PhotoType.ADDITIONAL_PHOTO, additionalPhotoIndex: Number(dbType.slice(additional.length)) }
    : { type: dbType as PhotoType };
