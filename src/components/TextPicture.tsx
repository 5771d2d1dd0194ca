import { useEffect, useState } from 'react';
import { Image, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/platform/picture';

/** A picture of the organisation's in one of its texts: as large as it is, and never wider than the text looks good with. */
export function TextPicture({ address }: { address: string }) {
  const window = useWindowDimensions();
  const [size, setSize] = useState<{ width: number; height: number }>();
  useEffect(() => {
    Image.getSize(
      address,
      (width, height) => setSize({ width, height }),
      () => {},
    );
  }, [address]);
  if (!size) return null;
  const width = Math.min(size.width, window.width / 1.4);
  return (
    <View style={{ width, height: (width * size.height) / size.width, alignSelf: 'center' }}>
      <Picture uri={address} />
    </View>
  );
}
