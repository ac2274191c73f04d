/*
 * Draws the production manager's report as a column of cards: figures and facts that arrive
 * ready-made through the props, then two yes-or-no questions and a remarks field. It keeps no
 * state of its own. An answer goes up through onChange as a whole new form, and the screen changes
 * once the parent passes that form back down. The parent also decides whether the fields are
 * locked and whether remarks are required.
 */
import { StyleSheet, Text, View } from 'react-native';

import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { text } from '@/corvane/kit/ui/styles';

import { ProductionRow, SystemRow } from './figure-rows';
import type { ProductionFigure, SystemFact } from './figures';
import type { PmForm } from './pm-form';
import { PM } from './texts';
import { YesNoAsk } from './yes-no-ask';

type Props = {
  form: PmForm;
  /**
   * Gets a complete form: a copy of the current one with a single field replaced. Two calls from
   * the same render would both start from the same copy, so the second would undo the first. A
   * handler that changes two fields has to do it in one call.
   */
  onChange: (form: PmForm) => void;
  /**
   * The range is the row's key, so two figures in the list must not share one. The same goes for
   * the key of each fact.
   */
  production: ProductionFigure[];
  facts: SystemFact[];
  /**
   * Locks both questions and the remarks. The parent sets it during a submit too, not just for a
   * report that can't be edited.
   */
  readOnly: boolean;
  /**
   * Changes only the card's title and the warning above the field. What holds back the submit is
   * validateProductionManager, which tests the remarks in the same way: text of spaces alone
   * counts as empty in both places.
   */
  blockersRequired: boolean;
};

/** The production manager's form: figures from the server, and the questions to answer. */
export function ProductionManagerFormView(props: Props) {
  const { form, onChange, production, facts, readOnly, blockersRequired } = props;
  // These are the cards' texts. The blockers here are labels and hints, while form.blockers is
  // what the user typed.
  const { quality, areas, blockers } = PM;
  return (
    <>
      <Card title={PM.production.title}>
        <AutoBadge />
        {production.map((figure) => (
          <ProductionRow key={figure.range} figure={figure} />
        ))}
      </Card>
      <Card title={PM.system.title}>
        <AutoBadge />
        {facts.map((fact) => (
          <SystemRow key={fact.key} fact={fact} />
        ))}
      </Card>
      <Card title={quality.title}>
        <YesNoAsk
          question={quality.question}
          hint={quality.hint}
          value={form.quality_rejected}
          disabled={readOnly}
          onChange={(quality_rejected) => onChange({ ...form, quality_rejected })}
        />
      </Card>
      <Card title={areas.title}>
        <YesNoAsk
          question={areas.question}
          hint={areas.hint}
          value={form.areas_clean}
          disabled={readOnly}
          onChange={(areas_clean) => onChange({ ...form, areas_clean })}
        />
      </Card>
      <Card title={blockersRequired ? blockers.titleRequired : blockers.title}>
        <Text style={text.muted}>{blockers.hint}</Text>
        {blockersRequired && !form.blockers.trim() && (
          <Text style={[text.detail, styles.required]}>{blockers.required}</Text>
        )}
        <View style={styles.field}>
          <TextField
            multiline
            aria-label={blockers.title}
            placeholder={blockers.placeholder}
            value={form.blockers}
            editable={!readOnly}
            style={readOnly && styles.resting}
            onChangeText={(text) => onChange({ ...form, blockers: text })}
          />
        </View>
      </Card>
    </>
  );
}

/** A label for the cards that the server fills in, which can't be edited. */
const AutoBadge = () => (
  <View style={styles.badge}>
    <Text style={text.small}>{PM.legend.auto}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginVertical: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.sm,
    backgroundColor: colors.surface3,
  },
  required: { color: colors.danger },
  // Cancels the text field's bottom margin, because the card already has one.
  field: { marginTop: spacing.md, marginBottom: -spacing.md },
  resting: { opacity: 0.5 },
});
