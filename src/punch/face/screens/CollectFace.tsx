/*
 * Walks through consent, identity, camera, picture check and the closing page on a single route,
 * choosing the page from its state at each render. The tests run in that order, so a later page
 * can't show before the earlier conditions are met. Going back from any page leaves the whole
 * route rather than returning one step. The opener's callback runs only when the closing page is
 * closed after a registration.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { hasAcceptedFaceNotice, setFaceSettingPrivacy } from '@/core/db/localCaches';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { onBackKey } from '@/host/app';
import { Button } from '@/ui/controls/Button';
import { FaceNotice } from '../components/FaceNotice';
import { FacePhoto } from '../components/FacePhoto';
import { FaceShutter } from '../components/FaceShutter';
import { IdentityCheck } from '../components/IdentityCheck';
import { type AuthenticationInfo, createPersonFace, usesIdentity } from '../services/faces';
import '../../texts';

/**
 * The phone's back key does the same as the button here, and returning true marks the key as
 * handled. Otherwise the page could close without the opener being told.
 */
function Registered({ onClose }: { onClose: () => void }) {
  useEffect(
    () =>
      onBackKey(() => {
        onClose();
        return true;
      }),
    [onClose],
  );
  return (
    <FaceNotice
      onBack={onClose}
      picture="face_done"
      texts={[t('mobile.module.face.create.punchnow')]}
      title={t('mobile.module.clock.facedetect.entry.success')}
    >
      <Button onPress={onClose} style={styles.mainButton} title={t('mobile.module.common.finish')} />
    </FaceNotice>
  );
}

/** Registers the signed-in person's face, step by step; whoever opens this can't leave one out. */
export default function CollectFace({ navigation, route: { params } }: ScreenProps<'CollectFace'>) {
  // Read from the stored consent once, when the screen mounts, so a person who agreed earlier
  // starts at the next step.
  const [isAccepted, setAccepted] = useState(hasAcceptedFaceNotice);
  const [identity, setIdentity] = useState<AuthenticationInfo>();
  const [imageData, setImageData] = useState('');
  const [isDone, setDone] = useState(false);
  const leave = () => navigation.goBack();

  if (!isAccepted) {
    return (
      <FaceNotice
        onBack={leave}
        picture="face_frame"
        texts={[t('mobile.module.face.privacy.use'), t('mobile.module.face.privacy.choice')]}
        title={t('mobile.module.face.privacy.title')}
      >
        <Button
          onPress={() => {
            // Stored for later visits; the state below is what moves this visit on.
            setFaceSettingPrivacy(true);
            setAccepted(true);
          }}
          style={styles.mainButton}
          title={t('mobile.module.face.privacy.accept')}
        />
        <Button onPress={leave} title={t('mobile.module.face.privacy.decline')} variant="text" />
      </FaceNotice>
    );
  }
  // Identity is asked for only where usesIdentity says so; elsewhere identity stays undefined and
  // is passed on like that.
  if (usesIdentity() && !identity) return <IdentityCheck onBack={leave} onProved={setIdentity} />;
  // Tested before imageData, which is empty again by then; the other way round the camera would
  // open after a registration.
  if (isDone) {
    return (
      <Registered
        onClose={() => {
          // Leaves first, so whatever the callback opens isn't closed by this goBack.
          leave();
          params?.callback?.();
        }}
      />
    );
  }
  if (!imageData) return <FaceShutter onCancel={leave} onPhoto={setImageData} />;
  return (
    <FacePhoto
      imageData={imageData}
      onAgain={() => setImageData('')}
      onCancel={leave}
      submit={async (image) => {
        // If this rejects, the lines below don't run: the picture stays, and FacePhoto shows the
        // error.
        await createPersonFace(image, params?.isFirstCreateFace, identity);
        setImageData('');
        // A swipe back would close the finished page without onClose, and the callback would be
        // missed.
        navigation.setOptions({ gestureEnabled: false });
        setDone(true);
      }}
    />
  );
}

const styles = StyleSheet.create({ mainButton: { alignSelf: 'stretch', margin: 18 } });
