import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppImage } from '@/ui/image';
import { beautyFilter } from '../beauty';
import { filterLevel, type StampParams } from '../services/stamp';
import { PunchStamp } from './PunchStamp';

/** What travels to the back end: sharp enough for a face and the stamp, about a hundred kilobytes. */
export const punchPhoto = { width: 720, quality: 0.5 };

interface Props extends StampParams {
  /** A punch's photo is a picture of this. */
  ref: Ref<View>;
  /** The picture without the stamp. */
  photoRef?: Ref<View>;
  imageData: string;
  onLoad: () => void;
  onError: () => void;
}

/** What the camera has taken, with the stamp over it. */
export function StampedPhoto({ ref, photoRef, imageData, onLoad, onError, ...stamp }: Props) {
  return (
    <View collapsable={false} ref={ref} style={styles.area}>
      <View collapsable={false} ref={photoRef} style={[StyleSheet.absoluteFill, beautyFilter(filterLevel())]}>
        <AppImage
          onError={onError}
          onLoad={onLoad}
          source={{ uri: `data:image/jpeg;base64,${imageData}` }}
          style={styles.photo}
        />
      </View>
      <PunchStamp {...stamp} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  photo: { flex: 1 },
});
