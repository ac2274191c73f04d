/*
 * Shows the location notice in a layer over the screen and collects the answer. The general text
 * and its checkbox appear for everyone, the Illinois notice with a second checkbox only if
 * `isIllinois` is set. The ticks are kept here and decide, through `canSubmitConsent`, whether the
 * consent button can be pressed. The caller controls visibility and does the sending: this
 * component only calls `onConfirm` or `onCancel` and shows `submitting`.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SlideUp } from '@/core/device/slide-up';
import { Layer } from '@/core/ui/layer';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { canSubmitConsent, type ClockConsent } from '@/corvane/live/clock/consent';

import { GENERAL_CONSENT_TEXT, ILLINOIS_NOTICE_TEXT } from './consent-texts';

type Props = {
  visible: boolean;
  isIllinois: boolean;
  /**
   * Only displayed, and not part of what `onConfirm` receives. A missing, empty or zero version
   * appears as a dash.
   */
  consentVersion?: string | number | null;
  submitting: boolean;
  onCancel: () => void;
  onConfirm: (consent: ClockConsent) => void;
};

/** Asks for consent to report the phone's location during work. Shown before the first check-in. */
export function ConsentModal({ visible, isIllinois, submitting, onCancel, ...props }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // The checkboxes keep their state when the user closes the notice and reopens it.
  const [agreed, setAgreed] = useState(false);
  // Kept apart from `agreed` because the Illinois notice asks for a separate consent. Ticking one
  // box never ticks the other.
  const [acknowledged, setAcknowledged] = useState(false);
  const general = GENERAL_CONSENT_TEXT;
  // Used for both the decline button and the closing of the layer. While the consent is being sent
  // it does nothing, so the notice can't be dismissed before the outcome is known.
  const cancel = () => {
    if (!submitting) onCancel();
  };
  // Outside Illinois the result is a null state code and a false acknowledgement, even if the
  // second box was ticked while `isIllinois` was still true. In Illinois with both boxes ticked it
  // is 'IL' and true.
  const confirm = () =>
    props.onConfirm({
      stateCode: isIllinois ? 'IL' : null,
      ilWrittenNoticeAck: isIllinois && acknowledged,
    });

  // The header and the buttons lie outside the scroll view, so they stay in place while the long
  // text moves. The top inset keeps the title clear of the status bar. The footer takes the larger
  // of its normal padding and the bottom inset: an inset of 34 replaces a smaller padding rather
  // than being added to it.
  return (
    <Layer visible={visible} onClose={cancel}>
      <SlideUp style={[styles.page, { paddingTop: top }]}>
        <View style={styles.header}>
          <Text style={text.name} role="heading">
            {general.title}
          </Text>
          <Text style={text.detail}>{general.intro}</Text>
        </View>
        <ScrollView contentContainerStyle={styles.body}>
          {general.sections.map(({ heading, body }) => (
            <Section key={heading} title={heading} body={body} />
          ))}
          <View style={styles.block}>
            <Text style={text.body}>{general.acknowledgmentIntro}</Text>
            <Bullets lines={general.acknowledgmentPoints} />
            <CheckRow
              checked={agreed}
              label={general.consentCheckboxLabel}
              onToggle={() => setAgreed(!agreed)}
            />
          </View>
          {isIllinois && (
            <View style={styles.block}>
              <Text style={text.caption} role="heading">
                {ILLINOIS_NOTICE_TEXT.title}
              </Text>
              {ILLINOIS_NOTICE_TEXT.paragraphs.map((paragraph) => (
                <Text key={paragraph} style={text.body}>
                  {paragraph}
                </Text>
              ))}
              <Bullets lines={ILLINOIS_NOTICE_TEXT.bullets} />
              <CheckRow
                checked={acknowledged}
                label={ILLINOIS_NOTICE_TEXT.checkboxLabel}
                onToggle={() => setAcknowledged(!acknowledged)}
              />
            </View>
          )}
          <Text style={text.small}>
            Consent version: {props.consentVersion || '—'} · Method: mobile
          </Text>
        </ScrollView>
        <View style={[styles.footer, { paddingBottom: Math.max(spacing.lg, bottom) }]}>
          <Button
            title="I Consent — Clock In"
            busy={submitting}
            disabled={!canSubmitConsent(agreed, acknowledged, isIllinois)}
            style={styles.button}
            onPress={confirm}
          />
          <Button
            title="I Do Not Consent"
            kind="secondary"
            disabled={submitting}
            style={styles.button}
            onPress={cancel}
          />
        </View>
      </SlideUp>
    </Layer>
  );
}

const Section = ({ title, body }: { title: string; body: string }) => (
  <View style={styles.section}>
    <Text style={text.caption} role="heading">
      {title}
    </Text>
    <Text style={text.body}>{body}</Text>
  </View>
);

/**
 * Each line serves as its own React key, so the lines of one list must differ. The bullet is added
 * here and doesn't belong in the texts.
 */
const Bullets = ({ lines }: { lines: string[] }) =>
  lines.map((line) => <Text key={line} style={text.body}>{`• ${line}`}</Text>);

type CheckProps = { checked: boolean; label: string; onToggle: () => void };

/**
 * The whole row is the touch target, label included, and not just the small box. It holds no
 * state: `checked` comes from the parent, and a press only asks for the change.
 */
const CheckRow = ({ checked, label, onToggle }: CheckProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    style={({ pressed }) => [styles.check, pressed && uiStyles.pressed]}
    onPress={onToggle}
  >
    <View style={[styles.box, checked && styles.ticked]}>
      {checked && <Icon name="checkmark" size={18} color={colors.onBrand} strokeWidth={3} />}
    </View>
    <Text style={[text.body, styles.checkLabel]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  header: {
    gap: spacing.xs,
    padding: spacing.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.borderSubtle,
  },
  body: { gap: spacing.xl, padding: spacing.lg },
  section: { gap: spacing.xs },
  block: {
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  check: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.sm },
  box: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.borderStrong,
  },
  ticked: { borderColor: colors.brand, backgroundColor: colors.brand },
  checkLabel: { flex: 1 },
  footer: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
  },
  button: { minHeight: 56 },
});
