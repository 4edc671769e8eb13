/** The chat of an outside support service, which brings its own screens. */
export interface ChatHost {
  /** False in a build without the service's kit. */
  canChat: boolean;
  /** Tells support who will write. `data` is a JSON list of facts about the person. */
  uploadQiyuKefuData(personId: string, data: string): Promise<void>;
  getAllUnreadCountOfQiyu(): Promise<number>;
  /** Tells the unread count when it changes. Returns its own remover. */
  registerNotificationQiyuKefu(listener: (count: number) => void): () => void;
  openQiyuKefu(): Promise<void>;
  /** The next person must not see this one's conversation. */
  leaveChat(): void;
}
