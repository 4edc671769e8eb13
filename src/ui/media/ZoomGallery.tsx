/*
 * Adapts the zoom toolkit's gallery to the props that `ImageViewer` knows, inside the root view
 * that the gesture library needs around its gestures.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit';
import type { ZoomGalleryProps } from './ZoomGallery.types';

/** Brings a megabyte of gesture libraries, so only `ImageViewer` loads it, and late. */
export default function ZoomGallery({ uris, renderImage, galleryRef, ...props }: ZoomGalleryProps) {
  // The spread carries `initialIndex` and `onIndexChange`; it comes first, so the props named
  // after it win.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Gallery
        {...props}
        data={uris}
        maxScale={5}
        ref={galleryRef as Ref<GalleryRefType>}
        renderItem={renderImage}
        tapOnEdgeToItem={false}
      />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
