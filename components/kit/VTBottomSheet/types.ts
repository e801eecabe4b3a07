import type { ComponentType, ReactElement, RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Heights at which a sheet rests, lowest first: pixels, or a share of the screen such as "75%". */
export type SnapPoint = number | string;
export type SnapPoints = {
  portrait: SnapPoint[];
  landscape: SnapPoint[];
};

export type SheetList<Item> = {
  data: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** Any value whose change redraws the rows, such as the selection. */
  extraData?: unknown;
  ListEmptyComponent?: ComponentType | ReactElement | null;
};

/** A list of whatever its own renderer takes. */
export type AnySheetList = Omit<SheetList<never>, 'data'> & {
  data: readonly unknown[];
};

export type SheetContent = {
  title?: string;
  snapPoints: SnapPoints;
  /** Drawn under the title row; wins over `flatListData`. */
  CustomComponent?: ReactElement;
  flatListData?: AnySheetList;
  SheetHeaderItem?: ReactElement;
  FooterComponent?: ReactElement;
  /** False: neither the close button nor the backdrop closes the sheet. */
  isCloseable?: boolean;
  /** "Done" when absent; an empty text removes the button. */
  closeButtonText?: string;
  /** Told the index of the snap point where the sheet rests, -1 once it is down. */
  onChange?: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  styleModifier?: StyleProp<ViewStyle>;
  disableBackDrop?: boolean;
};

/** What the app-wide sheet is opened with. */
export type BottomSheetProps = SheetContent & {
  /** Lets other code ask which sheet is shown. */
  id?: string;
};

/** What the owner of a sheet moves it with. */
export type SheetMethods = {
  snapToIndex: (index: number) => void;
  /** To the highest snap point. */
  expand: () => void;
  close: () => void;
  /** Down at once, whatever gesture is in progress. */
  forceClose: () => void;
  readonly isBottomSheetOpen: boolean;
};

export type VTBottomSheetProps = SheetContent & {
  sheetRef: RefObject<SheetMethods | null>;
  /** The back key is the sheet's already, although it still lies down. */
  isAboutToRise?: boolean;
  testID?: string;
};

export type BottomSheetHandle = {
  showBottomSheet: (props: BottomSheetProps) => void;
  hideBottomSheet: () => void;
  updateProps: (props: Partial<BottomSheetProps>) => void;
  allowClose: (isAllowed: boolean) => void;
  getRef: () => RefObject<SheetMethods | null>;
  readonly id: string | undefined;
  readonly state: 'closed' | 'opened';
};

export const BottomSheetIDs = { ORG_SWITCH: 'ORG_SWITCH' } as const;
