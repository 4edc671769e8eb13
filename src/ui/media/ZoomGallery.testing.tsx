/*
 * Draws one image without gestures; `setIndex` swaps it, and an index outside the list gives an
 * empty address.
 */
import { useImperativeHandle, useState } from 'react';
import type { ZoomGalleryProps } from './ZoomGallery.types';

export default function ZoomGallery({ uris, initialIndex, renderImage, galleryRef }: ZoomGalleryProps) {
  const [index, setIndex] = useState(initialIndex);
  useImperativeHandle(galleryRef, () => ({ setIndex }));
  return renderImage(uris[index] ?? '', index);
}
