/*
 * Counts the faces in a video and measures the largest, all in the browser with face-api. The
 * first call loads the library and two models, and later calls share that load. Each look draws
 * the visible part of the video on a reused canvas and runs the detection on it, so the measures
 * refer to what the person sees and not to the whole frame.
 */
import type { TinyFaceDetectorOptions } from '@vladmandic/face-api';
import landmarks from '@vladmandic/face-api/model/face_landmark_68_model.bin';
import landmarkShapes from '@vladmandic/face-api/model/face_landmark_68_model-weights_manifest.json';
import detector from '@vladmandic/face-api/model/tiny_face_detector_model.bin';
import detectorShapes from '@vladmandic/face-api/model/tiny_face_detector_model-weights_manifest.json';
import type { FaceDetectEvent, FaceMeasure } from './FaceDetectView.types';

type Library = typeof import('@vladmandic/face-api');
type Shapes = Parameters<Library['tf']['io']['decodeWeights']>[1];

async function load() {
  const library = await import('@vladmandic/face-api');
  const { tf, nets } = library;
  // Only the first group of the manifest is used, so the one file has to hold all the weights it
  // lists.
  const weights = async (address: string, [shapes]: { weights: unknown }[]) => {
    const answer = await fetch(address);
    // fetch doesn't reject on an HTTP error; without this the error's body would be decoded as
    // weights.
    if (!answer.ok) throw new Error(`${answer.status} for ${address}`);
    return tf.io.decodeWeights(await answer.arrayBuffer(), shapes!.weights as Shapes);
  };
  const [detectorWeights, landmarkWeights] = await Promise.all([
    weights(detector, detectorShapes),
    weights(landmarks, landmarkShapes),
  ]);
  nets.tinyFaceDetector.loadFromWeightMap(detectorWeights);
  nets.faceLandmark68Net.loadFromWeightMap(landmarkWeights);
  const options: TinyFaceDetectorOptions = new library.TinyFaceDetectorOptions({ inputSize: 224 });
  return (picture: HTMLCanvasElement) => library.detectAllFaces(picture, options).withFaceLandmarks();
}

/**
 * Holds the promise, not its result, so calls that come during the load wait for the same one.
 */
let ready: ReturnType<typeof load> | undefined;

type Seen = Awaited<ReturnType<Awaited<ReturnType<typeof load>>>>[number];
type Point = { x: number; y: number };

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
const between = (a: Point, b: Point) => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

function measure(
  { detection: { box }, landmarks: { positions } }: Seen,
  picture: HTMLCanvasElement,
): FaceMeasure {
  const at = (index: number) => positions[index]!;
  // In the 68 point scheme these are the two corners of an eye, so blinking hardly moves the
  // middle.
  const leftEye = between(at(36), at(39));
  const rightEye = between(at(42), at(45));
  // From the tip of the nose to the jaw line on either side. Distances of 40 and 80 give a turn of
  // 1 - 40 / 80 = 0.5, equal ones give 0.
  const cheeks = [distance(at(30), at(2)), distance(at(30), at(14))] as const;
  // Three gaps between the inner lips; their mean is divided by the width of the inner mouth, so
  // gaps of 6, 9 and 6 over a width of 35 give 0.2.
  const gaps = distance(at(61), at(67)) + distance(at(62), at(66)) + distance(at(63), at(65));
  return {
    size: box.height / picture.height,
    offset: Math.max(
      Math.abs((2 * (box.x + box.width / 2)) / picture.width - 1),
      Math.abs((2 * (box.y + box.height / 2)) / picture.height - 1),
    ),
    tilt: Math.abs(Math.atan2(rightEye.y - leftEye.y, rightEye.x - leftEye.x)) / (Math.PI / 2),
    turn: 1 - Math.min(...cheeks) / Math.max(...cheeks),
    mouth: gaps / 3 / distance(at(60), at(64)),
  };
}

const HEIGHT = 480;
let canvas: HTMLCanvasElement | undefined;

/** The part of the video that its view shows: it fills the view and is cut at the sides. */
function shownPart(video: HTMLVideoElement): HTMLCanvasElement {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  // The larger ratio is the one that fills the view. A video of 640 by 480 in a view of 300 by 600
  // has a scale of 1.25, so 240 by 480 of it is seen, starting 200 from the left.
  const scale = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const [width, height] = [clientWidth / scale, clientHeight / scale];
  canvas ??= document.createElement('canvas');
  canvas.height = HEIGHT;
  canvas.width = Math.round((HEIGHT * width) / height);
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  const [left, top] = [(videoWidth - width) / 2, (videoHeight - height) / 2];
  context.drawImage(video, left, top, width, height, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Rejects while what it needs can't be loaded; the next call tries again. */
export async function measureFaces(video: HTMLVideoElement): Promise<FaceDetectEvent> {
  ready ??= load();
  const detect = await ready.catch((error) => {
    ready = undefined;
    throw error;
  });
  // Before the first frame or without a laid out view, shownPart would divide by zero.
  if (!video.videoWidth || !video.clientWidth) return { detectFaceCount: 0 };
  const picture = shownPart(video);
  const faces = await detect(picture);
  // Without faces largest is undefined, and so is face in the answer.
  const [largest] = faces.toSorted((a, b) => b.detection.box.area - a.detection.box.area);
  return { detectFaceCount: faces.length, face: largest && measure(largest, picture) };
}
