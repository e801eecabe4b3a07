// The kinds of photos that document how a sensor is installed, in the order in which they are shown.
export const PhotoType = {
  OVERALL_MACHINE: 'overall_machine',
  INSTALL: 'install',
  NAME_PLATE: 'name_plate',
  ADDITIONAL_PHOTO: 'additional_photo',
} as const;
export type PhotoType = (typeof PhotoType)[keyof typeof PhotoType];

const kinds = {
  overall_machine: { title: 'Overall Machine View', isRequired: true },
  install: { title: 'Device Install View', isRequired: true },
  name_plate: { title: 'Machine Nameplate', isRequired: true },
  additional_photo: { title: 'Optional Photo', isRequired: false },
} as const satisfies Record<PhotoType, { title: string; isRequired: boolean }>;

export type MandatoryPhotoType = {
  [Kind in PhotoType]: (typeof kinds)[Kind]['isRequired'] extends true ? Kind : never;
}[PhotoType];
export const mandatoryPhotoTypes = (Object.keys(kinds) as PhotoType[]).filter(
  (kind): kind is MandatoryPhotoType => kinds[kind].isRequired,
);

export const devicePhotoTextMap = Object.fromEntries(
  Object.entries(kinds).map(([kind, { title }]) => [kind, title]),
) as Readonly<Record<PhotoType, string>>;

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
