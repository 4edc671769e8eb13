/*
 * Renders a picture as an ImageBackground when children should lie on top of it and as a plain
 * Image otherwise, and carries resizeMode and getSize so that callers need no Image import.
 */
import { Image, ImageBackground, type ImageProps } from 'react-native';

interface AppImageProps extends ImageProps {
  /** Draws the children on top of the picture. */
  useImageBackground?: boolean;
}

export function AppImage({ useImageBackground, ...rest }: AppImageProps) {
  return useImageBackground ? <ImageBackground {...rest} /> : <Image {...rest} />;
}

AppImage.resizeMode = { cover: 'cover', contain: 'contain' } as const;

AppImage.getSize = (
  uri: string,
  onSuccess: (width: number, height: number) => void,
  onFailure?: (error: unknown) => void,
): void => {
  Image.getSize(uri, onSuccess, onFailure);
};
