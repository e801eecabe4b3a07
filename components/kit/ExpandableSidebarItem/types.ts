export interface SidebarOption {
  /** The label, and the last part of the row's test id. */
  name: string;
  onPress: (name: string) => void;
}
