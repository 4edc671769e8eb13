/*
 * Shows a browser's camera, or a simulated picture in its place, behind the same props and handle
 * as on the phone. The source in state decides which of two components is mounted, and each fills
 * its own ref with a video or an image. A timer and the handle look at those refs to count faces,
 * measure them or take a picture. Trouble with the device switches to the simulation where that is
 * possible, and is otherwise passed to the parent.
 */
import {
  type ComponentType,
  type CSSProperties,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import {
  chooseSource,
  chosenSource,
  closeStream,
  openStream,
  pictureOf,
  type Source,
  simulatedFace,
} from '@/host/camera/cameraStream';
import type { CameraTrouble } from '@/host/camera/types';
import { canSimulate } from '@/host/shared/surroundings';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useIsInFront } from '@/ui/layout/useIsInFront';
import { textSize } from '@/ui/theme';
import { beautyFilter } from './beauty';
import type { FaceDetectViewProps } from './FaceDetectView.types';
import { measureFaces } from './measureFaces.web';
import { simulatedMove } from './simulatedMoves.web';
import '@/ui/texts';

/**
 * Faces are looked for on a timer here, so these are the gaps between looks.
 */
const REPORT_MS = 300;
const MEASURE_MS = 60;

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' };

interface SourceProps {
  isFront: boolean;
  onTrouble: (trouble: CameraTrouble | undefined) => void;
}

/**
 * Opens a stream for the wanted lens and closes it when the lens changes or the component goes.
 */
function DeviceCamera({
  isFront,
  onTrouble,
  video,
}: SourceProps & { video: RefObject<HTMLVideoElement | null> }) {
  const tell = useRef(onTrouble);
  tell.current = onTrouble;
  useEffect(() => {
    let stream: MediaStream | undefined;
    // Opening takes time, and the component may be gone before the answer comes.
    let isGone = false;
    openStream(isFront).then((answer) => {
      // A string names the trouble; anything else is the stream.
      if (typeof answer === 'string') {
        if (!isGone) tell.current(answer);
        return;
      }
      // The cleanup has already run by then and knew of no stream, so a late one must be closed
      // here or the camera would stay on.
      if (isGone || !video.current) return closeStream(answer);
      stream = answer;
      video.current.srcObject = answer;
      tell.current(undefined);
      const [track] = answer.getVideoTracks();
      if (!track) return;
      // A muted track sends no picture for now and may recover; an ended one won't. Both count as
      // interrupted.
      track.onended = track.onmute = () => tell.current('interrupted');
      track.onunmute = () => tell.current(undefined);
    });
    return () => {
      isGone = true;
      closeStream(stream);
    };
  }, [isFront, video]);
  // People expect to see their own face as in a mirror.
  return (
    <video
      autoPlay
      muted
      playsInline
      ref={video}
      style={{ ...fill, transform: isFront ? 'scaleX(-1)' : undefined }}
    />
  );
}

interface SimulatedProps {
  image: RefObject<HTMLImageElement | null>;
  isMoving: boolean;
}

/**
 * Draws the simulated face, squeezed and stretched to act out the moves while measuring is on.
 */
function SimulatedCamera({ image, isMoving }: SimulatedProps) {
  // Empty until the first answer. No image is drawn then, the ref stays null, and the parent
  // counts no face.
  const [face, setFace] = useState('');
  const [{ turn, mouth }, setMove] = useState(simulatedMove);
  useEffect(() => {
    if (!isMoving) return;
    const timer = setInterval(() => setMove(simulatedMove()), MEASURE_MS);
    return () => clearInterval(timer);
  }, [isMoving]);
  useEffect(() => {
    // Asked for at once and then each second, so a face that changes meanwhile shows up without a
    // remount.
    const look = () => void simulatedFace().then(setFace);
    look();
    const timer = setInterval(look, 1000);
    return () => clearInterval(timer);
  }, []);
  // A turn of 0.8 and a mouth of 0.6 give scale(0.8, 1.05): narrower when turned, a little taller
  // when open.
  const transform = isMoving ? `scale(${1 - turn / 4}, ${1 + mouth / 12})` : undefined;
  return face ? (
    <img alt="" ref={image} src={face} style={{ ...fill, transform, transition: 'transform 0.2s' }} />
  ) : null;
}

export const FaceDetectView = (({
  ref,
  beautyLevel,
  isFront = true,
  onFaceCallback,
  isMeasuring = false,
  onTrouble,
  style,
}) => {
  const [front, setFront] = useState(isFront);
  const [source, setSource] = useState<Source>(chosenSource);
  const video = useRef<HTMLVideoElement>(null);
  const image = useRef<HTMLImageElement>(null);
  const isInFront = useIsInFront();

  const report = useRef(onFaceCallback);
  report.current = onFaceCallback;
  // Looking stops while the screen isn't in front, and the timer is set up again when it returns.
  const isWanted = onFaceCallback !== undefined && isInFront;
  useEffect(() => {
    if (!isWanted) return;
    let isLooking = false;
    // One face if the image is drawn, otherwise none.
    const simulated = () => Number(image.current !== null);
    // Passes on just the count, so events without `isMeasuring` carry no measures although the
    // video was measured for it.
    const counted = async () => ({
      detectFaceCount: video.current ? (await measureFaces(video.current)).detectFaceCount : simulated(),
    });
    const measured = async () =>
      video.current ? measureFaces(video.current) : { detectFaceCount: simulated(), face: simulatedMove() };
    const look = async () => {
      // A look may outlast the 60 ms between ticks. Ticks that come meanwhile are dropped instead
      // of piling up.
      if (isLooking) return;
      isLooking = true;
      try {
        report.current?.(await (isMeasuring ? measured() : counted()));
      } finally {
        // Must be reset after a failure too, or no later tick would look again.
        isLooking = false;
      }
    };
    // A failed look is dropped without a report, and the next tick tries again.
    const timer = setInterval(() => void look().catch(() => {}), isMeasuring ? MEASURE_MS : REPORT_MS);
    return () => clearInterval(timer);
  }, [isWanted, isMeasuring]);

  useImperativeHandle(ref, () => ({
    takeFaceDetectCamera: async () => {
      // React empties the ref of whichever source is unmounted, so at most one is set. With
      // neither, the answer is an empty string.
      const shown = video.current ?? image.current;
      return shown ? pictureOf(shown) : '';
    },
    switchCameraFrontOrBack: () => setFront((now) => !now),
  }));

  // The parent doesn't hear of trouble that the simulation covers. This switch isn't passed to
  // `chooseSource`, unlike one made by the person.
  const trouble = (news: CameraTrouble | undefined) => {
    if (news && canSimulate) setSource('simulated');
    else onTrouble?.(news);
  };
  const other = source === 'device' ? 'simulated' : 'device';
  return (
    <View style={style}>
      <View style={[StyleSheet.absoluteFill, beautyFilter(beautyLevel)]}>
        {source === 'device' ? (
          <DeviceCamera isFront={front} onTrouble={trouble} video={video} />
        ) : (
          <SimulatedCamera image={image} isMoving={isMeasuring} />
        )}
      </View>
      {canSimulate && (
        <Touchable
          accessibilityRole="switch"
          aria-checked={source === 'simulated'}
          onPress={() => {
            // The state changes what is drawn now; `chosenSource` is read just once, when the view
            // mounts.
            chooseSource(other);
            setSource(other);
          }}
          style={styles.which}
        >
          <AppText style={styles.text}>
            {t(`mobile.ui.camera.${source === 'device' ? 'own' : 'simulated'}`)}
          </AppText>
        </Touchable>
      )}
    </View>
  );
}) satisfies ComponentType<FaceDetectViewProps>;

const styles = StyleSheet.create({
  which: {
    position: 'absolute',
    bottom: 112,
    alignSelf: 'center',
    zIndex: 1,
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  text: { fontSize: textSize.note, color: '#fff' },
});
