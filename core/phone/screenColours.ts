// Colours for the screens that the phone draws on the app's behalf: the in-app browser and the cropper.
interface ScreenColours {
  toolbar?: string;
  controls?: string;
  activeControl?: string;
}

let colours: ScreenColours = {};

/** The theme hands its colours in once, at start. */
export const setScreenColours = (next: ScreenColours): void => {
  colours = next;
};

export const readScreenColours = (): ScreenColours => colours;
