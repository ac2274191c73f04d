import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** A dark gradient behind a floating bar. It hides content that scrolls beneath the bar's text. */
export const TopFade = () => (
  <LinearGradient
    colors={['rgba(0,0,0,1)', 'rgba(0,0,0,0.97)', 'rgba(0,0,0,0)']}
    locations={[0, 0.75, 1]}
    style={[StyleSheet.absoluteFill, styles.fade]}
  />
);

const styles = StyleSheet.create({ fade: { pointerEvents: 'none' } });
