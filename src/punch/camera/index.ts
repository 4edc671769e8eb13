/** The camera that finds a face, as its settings show it too. */
export { FaceDetectView } from './FaceDetectView';
