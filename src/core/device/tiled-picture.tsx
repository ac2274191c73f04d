import { Image, StyleSheet } from 'react-native';

type Props = {
  /** The image asset, with a version for each screen density. */
  source: number;
  /** The size of one tile, in points. */
  size: { width: number; height: number };
};

/** A view filled with a repeating image. */
export function TiledPicture({ source }: Props) {
  return <Image source={source} resizeMode="repeat" style={[StyleSheet.absoluteFill, st.tiles]} />;
}

const st = StyleSheet.create({ tiles: { width: '100%', height: '100%' } });
