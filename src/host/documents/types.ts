export interface DocumentFile {
  /** A web address or a data URI; for sharing also a file of the app's own. */
  url: string;
  /** With its extension. */
  name: string;
  mime: string;
}

export interface DocumentsHost {
  /** Fetches it and shows it in the system's viewer. False: no app can show it. Rejects when it can't be fetched. */
  viewDocument(file: DocumentFile): Promise<boolean>;
  /** The system's share sheet; a browser downloads the file. */
  shareFile(file: DocumentFile): Promise<void>;
  /** The system's share sheet; a browser without one copies the text. */
  shareText(text: string): Promise<'shared' | 'copied' | 'cancelled'>;
}
