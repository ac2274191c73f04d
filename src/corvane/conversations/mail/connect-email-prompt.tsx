/*
 * Shows a banner with two ways to get a mailbox for writing to clients: a button that starts
 * Google's sign-in, and a link to another screen of the app. The sign-in runs in place and reports
 * only failure, while the link first lets the parent close whatever covers the next screen.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { Icon } from '@/corvane/kit/icons/icon';
import { router } from '@/corvane/kit/navigation/router';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { connectGmail } from './connect-gmail';

/**
 * The banner's border and background repeat this colour as `rgba(255,176,32,…)` to add
 * transparency, so a new value has to be changed there, too.
 */
const AMBER = '#FFB020';

type Props = {
  /** Called before navigating, to close a sheet that would cover the next screen. */
  onLeave?: () => void;
};

/** Asks the user to connect a personal mailbox. */
export function ConnectEmailPrompt({ onLeave }: Props) {
  // `busy` disables only the Gmail button. The link stays usable in the meantime.
  const { busy, run } = useOneAtATime();

  const connect = () =>
    run(async () => {
      // A rejected request is turned into false, so it ends in the same alert as a missing
      // address. Without the `catch`, the rejection would skip the alert. After a success nothing
      // more happens here: whether the banner goes away is up to the parent.
      if (await connectGmail().catch(() => false)) return;
      showAlert('Connect email', 'Could not start the email connection flow.');
    });

  return (
    <View style={styles.banner}>
      <Icon name="mail-unread-outline" size={22} color={AMBER} />
      <View style={styles.texts}>
        <Text style={styles.title}>Gmail / Google Workspace</Text>
        <Text style={styles.text}>
          You need a personal email connected before sending emails to clients.
        </Text>
        <Pressable
          role="link"
          aria-label="Correo profesional AWS"
          hitSlop={8}
          onPress={() => {
            // Optional, since a banner that isn't inside a sheet has nothing to close.
            onLeave?.();
            // Don't use `useRouter` here: it would add the prefix "/business", which this route
            // doesn't have.
            router.push('/cuenta/correo');
          }}
        >
          <Text style={styles.link}>Correo AWS →</Text>
        </Pressable>
      </View>
      <Pressable
        role="button"
        aria-label="Gmail"
        aria-busy={busy}
        disabled={busy}
        style={({ pressed }) => [styles.button, (pressed || busy) && styles.dimmed]}
        onPress={connect}
      >
        {busy ? (
          <ActivityIndicator size="small" color="#000000" />
        ) : (
          <Text style={styles.buttonText}>Gmail</Text>
        )}
      </Pressable>
    </View>
  );
}

/**
 * The button's `minWidth` keeps it from shrinking to the width of the spinner that replaces its
 * label. Its radius of 20 is half the minimum height of 40, for round ends.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    margin: spacing.lg,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: 'rgba(255,176,32,0.35)',
    backgroundColor: 'rgba(255,176,32,0.12)',
  },
  texts: { flex: 1, minWidth: 0, gap: spacing.xs },
  title: { fontFamily: fonts.semibold, fontSize: 14, lineHeight: 21, color: colors.text },
  text: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  link: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 24, color: AMBER },
  button: {
    minWidth: 72,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: 20,
    backgroundColor: AMBER,
  },
  dimmed: { opacity: 0.6 },
  buttonText: { fontFamily: fonts.semibold, fontSize: 14, lineHeight: 21, color: '#000000' },
});
