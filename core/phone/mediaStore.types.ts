/** Saves into "Documents/" + the app's name, outside the app, where the user finds the files. */
export interface MediaStore {
  downloadAndSavePDF(
    url: string,
    fileName: string,
    onError: (failure: unknown) => void,
    onSuccess: (savedName: string) => void,
  ): void;
  /** Adds to the file of that name when there is one. The name comes without its ending. */
  saveCSVFile(text: string, name: string, onError: (failure: unknown) => void, onSuccess: () => void): void;
}
