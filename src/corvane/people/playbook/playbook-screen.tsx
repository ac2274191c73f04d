/*
 * Fetches the address of the playbook for the user's role and offers a button that opens it. The
 * response is reduced to that address alone by addressIn, and RecordView hands it to the button
 * once there is one. The page itself is not loaded until the tap.
 */
import { StyleSheet, Text, View } from 'react-native';

import { recordIn, textOf } from '@/core/api/answers';
import { showAlert } from '@/core/device/dialogs';
import { openInApp } from '@/core/device/links';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

/** Links to the web page that describes the duties of the user's role. */
export function PlaybookScreen() {
  // The query's result is the address itself, or null, and not the response body. The last
  // function supplies the message for a failed load.
  const query = useQuery(
    'admin/playbook/me',
    undefined,
    addressIn,
    () => 'Could not load the playbook.',
  );
  return (
    <Screen>
      <ScreenHeader title="Playbook" fallbackHref="/" />
      <RecordView
        query={query}
        loading="Loading playbook…"
        missing="No playbook assigned to your role."
      >
        {(address) => (
          <View style={uiStyles.centred}>
            <View style={styles.tile}>
              <Icon name="book-outline" size={32} color={colors.text} />
            </View>
            <Text style={[text.name, styles.ready]}>Your role playbook is ready.</Text>
            <Button title="Open playbook" icon="open-outline" onPress={() => void open(address)} />
          </View>
        )}
      </RecordView>
    </Screen>
  );
}

/**
 * An empty url becomes null, so that a blank address counts as no playbook instead of producing a
 * button that leads nowhere.
 */
const addressIn = (body: unknown): string | null => textOf(recordIn(body).url) || null;

/**
 * The button doesn't wait for this, so a page that won't open has to be reported here, in an
 * alert.
 */
async function open(address: string) {
  if (!(await openInApp(address))) showAlert('Could not open', 'This page can’t be opened.');
}

const styles = StyleSheet.create({
  tile: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.surface3,
  },
  ready: { marginBottom: spacing.sm, textAlign: 'center' },
});
