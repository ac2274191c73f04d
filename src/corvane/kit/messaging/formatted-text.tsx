/*
 * Renders message text as native views. `textBlocks` parses the text into blocks, `Block` picks
 * the layout for each kind, and `Inline` renders the runs within a line as plain strings or nested
 * `Text` elements. The parser decides what counts as Markdown; the components here decide just how
 * it looks. Nothing is kept between renders, so index keys are enough for blocks and lines.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { isHarmless } from '@/core/device/link-rules';
import { openLink } from '@/core/device/links';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { textBlocks, type InlineRun, type TextBlock } from './message-format';

/**
 * Shows a message's text with its Markdown lists, links, code and emphasis. Memoised, since parsing
 * takes time.
 */
export const FormattedText = memo(function FormattedText({ text }: { text?: string | null }) {
  // Null or missing text is parsed as an empty string, which yields no blocks and so an empty
  // view.
  return (
    <View style={styles.blocks}>
      {textBlocks(text ?? '').map((block, i) => (
        <Block key={i} block={block} />
      ))}
    </View>
  );
});

function Block({ block }: { block: TextBlock }) {
  switch (block.kind) {
    case 'code':
      return <Text style={styles.codeBlock}>{block.text}</Text>;
    case 'heading':
      return (
        <Text style={[styles.heading, HEADINGS[block.level]]} role="heading">
          <Inline runs={block.line} />
        </Text>
      );
    case 'rule':
      return <View style={styles.rule} />;
    case 'quote':
      return (
        <View style={styles.quote}>
          {block.lines.map((line, i) => (
            <Text key={i} style={[styles.text, styles.quoted]}>
              <Inline runs={line} />
            </Text>
          ))}
        </View>
      );
    // The lines are nested in one `Text`, so they flow as a single paragraph. Each line after the
    // first brings its own line break: the lines a and b render as "a\nb", without a trailing
    // break.
    case 'paragraph':
      return (
        <Text style={styles.text}>
          {block.lines.map((line, i) => (
            <Text key={i}>
              {i > 0 && '\n'}
              <Inline runs={line} />
            </Text>
          ))}
        </Text>
      );
    // Bullets and numbers share this layout. Numbers come from the position in the list, not from
    // the source: "3. x" followed by "7. y" shows 1. and 2. From ten items on, all markers get the
    // wider column, so that "10." fits and the texts still align.
    default:
      return (
        <View>
          {block.lines.map((line, i) => (
            <View key={i} style={styles.item}>
              <Text style={[styles.marker, block.lines.length > 9 && styles.wideMarker]}>
                {block.kind === 'bullets' ? '•' : `${i + 1}.`}
              </Text>
              <Text style={[styles.text, styles.itemText]}>
                <Inline runs={line} />
              </Text>
            </View>
          ))}
        </View>
      );
  }
}

/**
 * Callers must place this inside a `Text`, because plain runs are returned as bare strings, which
 * React Native doesn't accept directly in a `View`. Strings in an array need no key; the elements
 * take theirs from the run.
 */
function Inline({ runs }: { runs: InlineRun[] }) {
  return runs.map((run) => {
    if (run.kind === 'plain') return run.text;
    if (run.kind !== 'link') {
      return (
        <Text key={run.key} style={run.kind === 'bold' ? styles.bold : styles.code}>
          {run.text}
        </Text>
      );
    }
    // The parser keeps spaces within the parentheses, so "[a]( b )" has the target " b " and is
    // trimmed here. `void` drops the result: nothing waits for the link to open.
    const open = () => void openLink(run.target.trim(), isHarmless);
    return (
      <Text key={run.key} style={styles.link} role="link" onPress={open}>
        {run.text}
      </Text>
    );
  });
}

const dimmed = 'rgba(255,255,255,0.7)';

const styles = StyleSheet.create({
  blocks: { gap: spacing.sm },
  text: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 22, color: dimmed },
  heading: { fontFamily: fonts.semibold, color: colors.text },
  item: { flexDirection: 'row', gap: spacing.sm },
  marker: {
    minWidth: 12,
    fontFamily: fonts.semibold,
    fontSize: 14,
    lineHeight: 22,
    color: colors.text,
  },
  wideMarker: { minWidth: 22 },
  itemText: { flex: 1 },
  bold: { fontFamily: fonts.semibold, color: colors.text },
  link: { color: colors.text, textDecorationLine: 'underline' },
  code: {
    fontFamily: 'monospace',
    fontSize: 13,
    lineHeight: 19,
    color: colors.text,
    backgroundColor: colors.surface3,
  },
  codeBlock: {
    padding: spacing.md,
    borderRadius: 10,
    fontFamily: 'monospace',
    fontSize: 13,
    lineHeight: 18,
    color: colors.text,
    backgroundColor: colors.surface2,
  },
  quote: { paddingLeft: spacing.md, borderLeftWidth: 3, borderColor: colors.borderStrong },
  quoted: { fontStyle: 'italic' },
  rule: { height: 1, marginVertical: spacing.xs, backgroundColor: colors.border },
});

/**
 * The keys are the heading levels 1 to 4 that the parser produces, so a new level needs an entry
 * here. Level 4 has the font size of body text and stands out by weight and colour.
 */
const HEADINGS = StyleSheet.create({
  1: { fontSize: 20, lineHeight: 28 },
  2: { fontSize: 18, lineHeight: 26 },
  3: { fontSize: 15, lineHeight: 22 },
  4: { fontSize: 14, lineHeight: 20 },
});
