import '@/core/events';

declare module '@/core/events' {
  interface AppEvents {
    /** Today's punches have changed. */
    refreshCount: undefined;
    /** Punches were made on this phone while nobody was signed in. */
    PUNCHES_UNCLAIMED: undefined;
  }
}
