import { Asset } from 'expo-asset';
import { StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { source: number; size: { width: number; height: number } };

/** React Native's own tiles are as large here as the picture has dots, so twice as large on fine screens. */
export function TiledPicture({ source, size }: Props) {
  const tiles = {
    backgroundImage: `url("${Asset.fromModule(source).uri}")`,
    backgroundSize: `${size.width}px ${size.height}px`,
  };
  return <View style={[StyleSheet.absoluteFill, tiles as ViewStyle]} />;
}
