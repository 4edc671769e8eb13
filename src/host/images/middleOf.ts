/** The largest area of that shape in the middle of an image; all of it without a shape. */
export function middleOf(image: { width: number; height: number }, aspectRatio?: number) {
  const width = aspectRatio ? Math.min(image.width, Math.round(image.height * aspectRatio)) : image.width;
  const height = aspectRatio ? Math.min(image.height, Math.round(image.width / aspectRatio)) : image.height;
  return {
    originX: Math.floor((image.width - width) / 2),
    originY: Math.floor((image.height - height) / 2),
    width,
    height,
  };
}
