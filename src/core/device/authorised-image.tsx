import { Image, type ImageProps } from 'expo-image';

export type AuthorisedImageProps = Omit<ImageProps, 'source'> & {
  uri: string;
  headers: Record<string, string>;
};

/** An image whose request needs headers, such as the session's token. */
export const AuthorisedImage = ({ uri, headers, ...props }: AuthorisedImageProps) => (
  <Image {...props} source={{ uri, headers }} />
);
