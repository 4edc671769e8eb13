import { type ReactNode, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { checkCameraPermission } from '@/host/camera';
import type { CameraTrouble } from '@/host/camera/types';
import { useLightBar } from '@/ui/layout/insets';
import { FaceDetectView } from '../FaceDetectView';
import type { FaceDetectViewProps } from '../FaceDetectView.types';
import { CameraNotice } from './CameraNotice';
import '../../texts';

interface Props extends Omit<FaceDetectViewProps, 'style'> {
  onCancel: () => void;
  /** What lies over the picture for as long as there is one. */
  children?: ReactNode;
}

/** A camera over the whole screen. When it fails it says why, and opens anew once the person has seen to that. */
export function LiveCamera({ onCancel, onTrouble, children, ...view }: Props) {
  const [trouble, setTrouble] = useState<CameraTrouble>();
  const [opened, setOpened] = useState(0);
  const tell = (news: CameraTrouble | undefined) => {
    setTrouble(news);
    onTrouble?.(news);
  };
  const openAnew = async () => {
    if (trouble === 'refused') await checkCameraPermission().catch(() => false);
    tell(undefined);
    setOpened((last) => last + 1);
  };
  return (
    <>
      <StatusBar barStyle={useLightBar()} />
      <FaceDetectView {...view} key={opened} onTrouble={tell} style={StyleSheet.absoluteFill} />
      {trouble ? (
        <CameraNotice
          actions={[
            { title: t('mobile.module.common.cancel'), onPress: onCancel },
            { title: t('mobile.module.clock.facedetect.tryagain'), onPress: openAnew },
          ]}
          notice={trouble}
        />
      ) : (
        children
      )}
    </>
  );
}
