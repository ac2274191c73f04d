/*
 * Offers two buttons for a saved template: one opens a panel for sending a sample mail, the other
 * leaves deletion to the caller. The panel's address is trimmed and checked for being empty, then
 * the send runs as a named job. Success closes the panel and names the recipient in an alert.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { radius, colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { text } from '@/corvane/kit/ui/styles';

import { sendSample } from './templates-api';

/** The buttons to send a sample of a saved template, and to delete the template. */
export function TemplateTest({ id, onDelete }: { id: number | string; onDelete: () => void }) {
  const [open, setOpen] = useState(false);
  // Held here and not in the panel, so the typed address survives closing and reopening it.
  const [address, setAddress] = useState('');
  // The template's id is part of the name, which keeps the jobs of different templates apart.
  const { busy, run } = useJobs(`samples of template ${id}`, 'Sample');

  const sendTo = () => {
    // Taken once before sending, so the success alert names the address that was used even if the
    // field is edited meanwhile. Spaces alone count as empty.
    const to = address.trim();
    if (!to) return showAlert('Email required', 'Enter an address to send the sample to.');
    // The order matters: if sendSample throws, the two steps after it are skipped, so the panel
    // stays open with its address and no success is announced.
    const send = async () => {
      await sendSample(id, to);
      setOpen(false);
      showAlert('Sample sent', `Sample sent to ${to}`);
    };
    void run(`sample to ${to}`, send, 'Test send failed', {
      whyNot: 'Could not send the sample',
    });
  };

  return (
    <>
      <View style={styles.buttons}>
        <Button
          title="Test send"
          icon="paper-plane-outline"
          kind="secondary"
          style={styles.button}
          onPress={() => setOpen(!open)}
        />
        <Button
          title="Delete"
          icon="trash-outline"
          kind="danger"
          style={styles.button}
          onPress={onDelete}
        />
      </View>
      {open && (
        <View style={styles.panel}>
          <Text style={text.muted}>Send a sample with placeholder data</Text>
          <TextField
            autoFocus
            aria-label="Address"
            placeholder="you@example.com"
            kind="email"
            value={address}
            onChangeText={setAddress}
          />
          <Button title="Send sample" busy={busy} onPress={sendTo} />
        </View>
      )}
    </>
  );
}

/**
 * Both buttons have flex: 1 and so share the row's width equally.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
  panel: {
    gap: spacing.md,
    marginTop: spacing.lg,
    padding: spacing.lg,
    borderRadius: radius.md,
    backgroundColor: colors.surface2,
  },
});
