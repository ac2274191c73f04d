import { Image, StyleSheet } from 'react-native';

type Props = {
  /** An asset, with a picture for each density of screens. */
  source: number;
  /** The size of one tile, in points. */
  size: { width: number; height: number };
};

/** Fills its parent with a repeating picture. */
export function TiledPicture({ source }: Props) {
  return <Image source={source} resizeMode="repeat" style={[StyleSheet.absoluteFill, st.tiles]} />;
}

const st = StyleSheet.create({ tiles: { width: '100%', height: '100%' } });
