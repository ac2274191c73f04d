import { Asset } from 'expo-asset';
import { StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { source: number; size: { width: number; height: number } };

/**
 * Uses a CSS background: React Native's web tiles use the image's pixel size, too large on dense
 * screens.
 */
export function TiledPicture({ source, size }: Props) {
  const tiles = {
    backgroundImage: `url("${Asset.fromModule(source).uri}")`,
    backgroundSize: `${size.width}px ${size.height}px`,
  };
  return <View style={[StyleSheet.absoluteFill, tiles as ViewStyle]} />;
}
