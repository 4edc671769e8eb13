/*
 * Pages through a form's images without changing them. Its back button emits `SHOW_IMAGE_GO_BACK`
 * before it leaves the screen.
 */
import { useState } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { positionIn } from './positionIn';
import '../texts';

export default function ShowImageForFormDetail({ navigation, route }: ScreenProps<'ShowImageForFormDetail'>) {
  const { rowId, urlAtt } = route.params;
  // `rowId` may be text or lie beyond the list: '7' with three images starts at position 2.
  const [index, setIndex] = useState(positionIn(urlAtt, rowId));
  const back = () => {
    emit('SHOW_IMAGE_GO_BACK', true);
    navigation.goBack();
  };
  return (
    <Screen onBack={back} scroll={false} title={t('mobile.module.common.attachment')}>
      <ImageViewer index={index} onIndex={setIndex} uris={urlAtt} />
    </Screen>
  );
}
