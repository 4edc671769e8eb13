interface Tracking {
  ViolaJones: {
    classifiers: Record<'face', Float64Array>;
    detect(
      pixels: ArrayLike<number>,
      width: number,
      height: number,
      initialScale: number,
      scaleFactor: number,
      stepSize: number,
      edgesDensity: number,
      classifier: Float64Array,
    ): { total: number }[];
  };
}

let library: Promise<Tracking> | undefined;

async function load(): Promise<Tracking> {
  // Both put themselves into the window, the second into the first.
  await import('tracking/build/tracking-min.js');
  await import('tracking/build/data/face-min.js');
  return (window as unknown as { tracking: Tracking }).tracking;
}

/** Faces from about a fifth of the picture's width are found at this size, in some 50 ms. */
const WIDTH = 160;

let canvas: HTMLCanvasElement | undefined;

/** How many faces look out of the picture. */
export async function countFaces(video: HTMLVideoElement): Promise<number> {
  library ??= load();
  const { ViolaJones } = await library.catch((error) => {
    // The next look tries again.
    library = undefined;
    throw error;
  });
  if (!video.videoWidth) return 0;
  canvas ??= document.createElement('canvas');
  canvas.width = WIDTH;
  canvas.height = Math.round((WIDTH * video.videoHeight) / video.videoWidth);
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.drawImage(video, 0, 0, canvas.width, canvas.height);
  const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
  const found = ViolaJones.detect(data, width, height, 1, 1.2, 1, 0.1, ViolaJones.classifiers.face);
  // A single match is as often a shadow.
  return found.filter(({ total }) => total > 1).length;
}
