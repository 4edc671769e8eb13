export interface Screenshot {
  /** Where an image view finds it. */
  filePath: string;
}

export interface ScreenshotsHost {
  /** Tells what the app showed when the person took a screenshot. Returns its own remover. */
  onScreenshot(listener: (screenshot: Screenshot) => void): () => void;
}
