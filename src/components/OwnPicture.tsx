import { Image, type ImageProps } from 'react-native';
import { useOwnFile } from '#/services/ownFile';

type Props = Omit<ImageProps, 'source'> & { address: string | undefined };

/** A picture of the member's, on the phone or held by a server. A large one is made small before it is drawn. */
export const OwnPicture = ({ address, ...image }: Props) => (
  <Image {...image} source={{ uri: useOwnFile(address) }} resizeMethod="resize" />
);
