/*
 * Ties `ImageViewer` to its gallery without an import of the gesture libraries, which are loaded
 * later.
 */
import type { ReactElement, Ref } from 'react';

export interface ZoomGalleryHandle {
  setIndex(index: number): void;
}

export interface ZoomGalleryProps {
  uris: string[];
  initialIndex: number;
  onIndexChange(index: number): void;
  renderImage(uri: string, index: number): ReactElement;
  galleryRef: Ref<ZoomGalleryHandle>;
}
