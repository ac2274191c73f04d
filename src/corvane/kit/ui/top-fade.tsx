import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** The ground of a bar that floats over content: nothing is read through the bar's own texts. */
export const TopFade = () => (
  <LinearGradient
    colors={['rgba(0,0,0,1)', 'rgba(0,0,0,0.97)', 'rgba(0,0,0,0)']}
    locations={[0, 0.75, 1]}
    style={[StyleSheet.absoluteFill, styles.fade]}
  />
);

const styles = StyleSheet.create({ fade: { pointerEvents: 'none' } });
