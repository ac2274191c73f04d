import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { useAutoFocus } from '@/core/ui/use-auto-focus';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

export type Renaming = { id: number; text: string };

type Props = {
  title: string;
  /** What a rename begins with, where that isn't the title. */
  name?: string;
  subtitle?: string;
  renaming: Renaming | null;
  /** The new name as it is typed; null ends the rename. */
  onRename: (text: string | null) => void;
  onSave: (text: string) => void;
  onDelete: () => void;
  onOpen?: () => void;
};

/** A pipeline or a stage, which can be renamed in its place. */
export function NamedRow(props: Props) {
  const { title, name = title, subtitle, renaming, onRename, onSave, onDelete, onOpen } = props;
  if (renaming) return <NameField text={renaming.text} onRename={onRename} onSave={onSave} />;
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
      <IconButton icon="pencil" label={`Rename ${title}`} onPress={() => onRename(name)} />
      <IconButton
        icon="trash-outline"
        label={`Delete ${title}`}
        color={colors.danger}
        onPress={onDelete}
      />
      {onOpen && <IconButton icon="chevron-forward" label={`Open ${title}`} onPress={onOpen} />}
    </View>
  );
}

function NameField({
  text: typed,
  onRename,
  onSave,
}: Pick<Props, 'onRename' | 'onSave'> & { text: string }) {
  const ref = useAutoFocus(true);
  const save = () => {
    const name = typed.trim();
    if (name) onSave(name);
  };
  return (
    <View style={styles.renaming}>
      <TextInput
        ref={ref}
        style={[boxStyles.box, boxStyles.text, styles.input]}
        value={typed}
        aria-label="New name"
        submitBehavior="submit"
        onChangeText={onRename}
        onSubmitEditing={save}
      />
      <IconButton icon="checkmark" label="Save name" onPress={save} />
      <IconButton icon="close" label="Keep the old name" onPress={() => onRename(null)} />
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
