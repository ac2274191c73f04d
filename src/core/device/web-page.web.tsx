import { StyleSheet, View } from 'react-native';

type Props = {
  address: string;
  label: string;
  onLoad?: () => void;
  /** Never called: a browser doesn't report whether a cross-origin page loaded. */
  onFail: () => void;
};

export function WebPage({ address, label, onLoad }: Props) {
  // With `allow-same-origin`, a page from the app's own origin could reach into the app.
  const isOurs = new URL(address, location.href).origin === location.origin;
  return (
    <View style={styles.box}>
      <iframe
        title={label}
        src={address}
        sandbox={`allow-scripts allow-popups${isOurs ? '' : ' allow-same-origin'}`}
        onLoad={onLoad}
        style={{ flex: '1 1 0', width: '100%', border: 0 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flexGrow: 1, flexShrink: 1 } });
