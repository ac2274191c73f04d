import { Image, StyleSheet } from 'react-native';

type Props = {
  /** An asset, with a picture for each density of screens. */
  source: number;
  /** Of one tile. */
  size: { width: number; height: number };
};

/** Covers its place with one picture, over and over. */
export function TiledPicture({ source }: Props) {
  return <Image source={source} resizeMode="repeat" style={[StyleSheet.absoluteFill, st.tiles]} />;
}

const st = StyleSheet.create({ tiles: { width: '100%', height: '100%' } });
