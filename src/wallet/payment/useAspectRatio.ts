import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/** Width by height of a picture; undefined until it is known, and when it can't be had. */
export function useAspectRatio(uri: string): number | undefined {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    if (!uri) return;
    Image.getSize(
      uri,
      (width, height) => setRatio(height > 0 ? width / height : undefined),
      () => {},
    );
  }, [uri]);
  return ratio;
}
