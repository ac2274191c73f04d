import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { useAutoFocus } from '@/core/ui/use-auto-focus';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

type Props = {
  what: 'pipeline' | 'stage';
  id: number;
  title: string;
  /** The initial text of a rename. Defaults to `title`. */
  name?: string;
  subtitle?: string;
  rename: (id: number, name: string) => Promise<unknown>;
  remove: (id: number) => Promise<unknown>;
  onOpen?: () => void;
};

/** A row for a pipeline or a stage, with buttons to delete and rename it. */
export function NamedRow(props: Props) {
  const { what, id, title, name = title, subtitle, rename, remove, onOpen } = props;
  const [typed, setTyped] = useState<string | null>(null);
  const { busy, running, run } = useJobs(`${what} ${id}`, title);

  if (typed !== null) {
    const save = async () => {
      const changed = typed.trim();
      if (!changed) return;
      const send = () => rename(id, changed);
      if (await run('rename', send, 'Error', { whyNot: 'Action failed' })) setTyped(null);
    };
    return <NameField text={typed} saving={busy} onChange={setTyped} onSave={save} />;
  }
  const askToDelete = () =>
    run('delete', () => remove(id), 'Error', {
      whyNot: 'Action failed',
      ask: {
        title: `Delete ${what}`,
        message: `Are you sure you want to delete this ${what}?`,
        action: 'Delete',
        destructive: true,
      },
    });
  return (
    <View style={[uiStyles.optionRow, styles.row]}>
      <Pressable
        role={onOpen && 'button'}
        disabled={!onOpen}
        style={({ pressed }) => [styles.texts, pressed && uiStyles.pressed]}
        onPress={onOpen}
      >
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        {subtitle && <Text style={text.muted}>{subtitle}</Text>}
      </Pressable>
      <IconButton
        icon="pencil"
        label={`Rename ${title}`}
        busy={running === 'rename'}
        onPress={() => setTyped(name)}
      />
      <IconButton
        icon="trash-outline"
        label={`Delete ${title}`}
        color={colors.danger}
        busy={running === 'delete'}
        onPress={askToDelete}
      />
      {onOpen && <IconButton icon="chevron-forward" label={`Open ${title}`} onPress={onOpen} />}
    </View>
  );
}

type FieldProps = {
  text: string;
  saving: boolean;
  /** Called with the typed name, or with null to cancel the rename. */
  onChange: (text: string | null) => void;
  onSave: () => void;
};

function NameField({ text: typed, saving, onChange, onSave }: FieldProps) {
  const ref = useAutoFocus(true);
  return (
    <View style={styles.renaming}>
      <TextInput
        ref={ref}
        style={[boxStyles.box, boxStyles.text, styles.input]}
        value={typed}
        editable={!saving}
        aria-label="New name"
        submitBehavior="submit"
        onChangeText={onChange}
        onSubmitEditing={onSave}
      />
      <IconButton icon="checkmark" label="Save name" busy={saving} onPress={onSave} />
      <IconButton icon="close" label="Keep the old name" onPress={() => onChange(null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 0, paddingRight: spacing.xs },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', minHeight: 40 },
  title: { fontFamily: fonts.medium, fontSize: 15, lineHeight: 22, color: colors.text },
  renaming: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
