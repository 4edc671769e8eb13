/*
 * Shows a set of images in a zoomable gallery, with a counter and arrows beneath. The owner holds
 * the current `index`; swipes and arrows both report to it through `onIndex`. The gallery is
 * mounted once the viewer has been measured, and built anew at the current `index` when the number
 * of images changes. Each image is drawn by `Fitted`, which handles loading, failure and the
 * sharper second picture for long images on Android.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { lazyComponent } from '@/ui/layout/lazy';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { addIcons, Icon } from './icon';
import { AppImage } from './image';
import type { ZoomGalleryHandle, ZoomGalleryProps } from './ZoomGallery.types';
import '@/ui/texts';

// Images run from left to right in every language, so these arrows don't turn.
addIcons({ viewer_previous: { d: 'M15 18l-6-6 6-6' }, viewer_next: { d: 'M9 18l6-6-6-6' } });

/**
 * The gallery's code is loaded on first use. If that fails, the image at `initialIndex` is still
 * drawn, without gestures.
 */
const ZoomGallery = lazyComponent<ZoomGalleryProps>('ZoomGallery', () => import('./ZoomGallery'), {
  waiting: () => <ActivityIndicator color={vars.$quiet_text_color} style={styles.fill} />,
  failed: ({ uris, initialIndex, renderImage }) => renderImage(uris[initialIndex] ?? '', initialIndex),
});

interface Props {
  uris: readonly string[];
  /** The image on show, from 0. */
  index: number;
  onIndex(index: number): void;
}

interface Size {
  width: number;
  height: number;
}

/** Fills its place with images to swipe through, pinch and double-tap. */
export function ImageViewer({ uris, index, onIndex }: Props) {
  // Unset until the first layout. `Fitted` needs exact numbers for its page, so nothing is drawn
  // in the gallery before that.
  const [area, setArea] = useState<Size>();
  const gallery = useRef<ZoomGalleryHandle>(null);
  // Builds one arrow, or nothing when there is a single image.
  const step = (by: 1 | -1, label: string) => {
    // Reading outside the array gives undefined: at index 0 the step -1 looks at `uris[-1]`, so
    // the back arrow is disabled.
    const isEnd = uris[index + by] === undefined;
    const onPress = () => {
      // The arrow has to do both: move the gallery through its handle and tell the owner. While
      // the gallery is loading or has failed to load there is no handle, and only the owner is
      // told.
      gallery.current?.setIndex(index + by);
      onIndex(index + by);
    };
    return (
      uris.length > 1 && (
        <Touchable
          accessibilityLabel={label}
          disabled={isEnd}
          onPress={onPress}
          style={[styles.step, isEnd && styles.end]}
        >
          <Icon color={vars.$G_color_white} name={by > 0 ? 'viewer_next' : 'viewer_previous'} size={18} />
        </Touchable>
      )
    );
  };
  return (
    <View {...leftToRight(styles.viewer)} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
      {area && (
        <ZoomGallery
          galleryRef={gallery}
          initialIndex={index}
          // The gallery can't lose an image while it runs.
          key={uris.length}
          onIndexChange={onIndex}
          renderImage={(uri, at) => (
            <Fitted area={area} label={t('mobile.ui.viewer.image', { number: at + 1 })} uri={uri} />
          )}
          uris={[...uris]}
        />
      )}
      <View style={styles.counter}>
        {step(-1, t('mobile.ui.viewer.previous'))}
        <AppText
          accessibilityLiveRegion="polite"
          style={styles.count}
        >{`${index + 1}/${uris.length}`}</AppText>
        {step(1, t('mobile.ui.viewer.next'))}
      </View>
    </View>
  );
}

/**
 * More than twice as long as wide, or the reverse; exactly 2:1 is not long. Shrinking keeps the
 * proportions, so the test works on the decoded size: 103 x 1908 is long, 2000 x 1500 is not.
 */
const isLong = ({ width, height }: Size) => Math.max(width, height) > 2 * Math.min(width, height);

/**
 * Draws one page of the gallery. The first picture decides between spinner, image and error text.
 * If it turns out long on Android, a second one with `resizeMethod` none is laid over it, and the
 * first stays beneath as what is seen until the second has loaded or if it fails.
 */
function Fitted({ uri, area, label }: { uri: string; area: Size; label: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // Separate from `state`, so that an error of the second picture takes away that picture alone
  // and doesn't bring up the error text.
  const [isShrunk, setShrunk] = useState(false);
  return (
    <View style={[styles.page, { width: area.width, height: area.height }]}>
      {state === 'loading' && <ActivityIndicator color={vars.$quiet_text_color} />}
      {state === 'failed' ? (
        <AppText accessibilityRole="alert" style={styles.failed}>
          {t('mobile.ui.viewer.failed')}
        </AppText>
      ) : (
        <AppImage
          accessibilityLabel={label}
          onError={() => setState('failed')}
          onLoad={({ nativeEvent }) => {
            setState('shown');
            // Android shrinks what is longer than 2048 pixels, and a long screenshot can't be read then.
            setShrunk(Platform.OS === 'android' && isLong(nativeEvent.source));
          }}
          resizeMode="contain"
          source={{ uri }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isShrunk && (
        <AppImage
          // One that is too large to draw leaves the small one on show.
          onError={() => setShrunk(false)}
          resizeMethod="none"
          resizeMode="contain"
          // Under the same address Android would take the small one from its memory.
          source={{ uri: `${uri}#whole` }}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  viewer: { flex: 1, overflow: 'hidden', backgroundColor: vars.$page_ground_color },
  page: { alignItems: 'center', justifyContent: 'center' },
  failed: { padding: 32, fontSize: textSize.body, color: vars.$quiet_text_color, textAlign: 'center' },
  counter: {
    position: 'absolute',
    zIndex: 1,
    bottom: 24,
    end: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 20,
    backgroundColor: vars.$quiet_text_color,
  },
  count: { paddingHorizontal: 12, paddingVertical: 6, fontSize: textSize.note, color: vars.$G_color_white },
  step: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  end: { opacity: 0.35 },
});
