const NO_FACE_MS = 6000;

type Timer = ReturnType<typeof setTimeout>;

/** Decides when the camera takes the photo by itself, and when to tell the person that it sees no face. */
export class FaceWatch {
  private isOn = false;
  private count = 0;
  private face: Timer | undefined;
  private limit: Timer | undefined;

  constructor(
    private readonly onFace: () => void,
    private readonly onNoFace: () => void,
    /** How long after the first look at a face the photo is taken. */
    private readonly faceMs = 2000,
  ) {}

  start(): void {
    this.stop();
    this.isOn = true;
    this.limit = setTimeout(() => {
      this.stop();
      this.onNoFace();
    }, NO_FACE_MS);
  }

  stop(): void {
    this.isOn = false;
    clearTimeout(this.face);
    clearTimeout(this.limit);
    this.face = undefined;
  }

  /** The camera reports again and again how many faces it sees. */
  see(count: number): void {
    this.count = count;
    if (this.isOn) this.face ??= setTimeout(this.judge, this.faceMs);
  }

  private readonly judge = (): void => {
    this.face = undefined;
    if (this.count === 0) return;
    this.stop();
    this.onFace();
  };
}
