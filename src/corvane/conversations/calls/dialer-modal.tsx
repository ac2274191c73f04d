/*
 * Lets the user dial a number or pick a person, and starts the call from a company number. The
 * three tabs all end in `placeCall`, which checks the number, the phone service and the company
 * number before it calls and closes the sheet. The tab and the chosen company number live in the
 * outer component and outlast the sheet's content, while the typed digits and search text live in
 * `DialerBody`.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { FittedText } from '@/core/device/fitted-text';
import { personIdOf } from '@/core/session/person';
import type { PhoneConversation } from '@/corvane/conversations/customer-threads/conversations';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { Icon } from '@/corvane/kit/icons/icon';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { Segmented } from '@/corvane/kit/ui/segmented';
import { useSheetBottom } from '@/corvane/kit/ui/sheet-bottom';
import { text } from '@/corvane/kit/ui/styles';
import type { CompanyNumber } from '@/corvane/live/phone/api';
import { CallButton } from '@/corvane/live/phone/call-button';
import {
  dialable,
  NO_COMPANY_NUMBER,
  selectPreferredFromNumber,
  UNAVAILABLE,
} from '@/corvane/live/phone/call-from';
import { useIncomingCall } from '@/corvane/live/phone/incoming-call-provider';
import { Keypad } from '@/corvane/live/phone/keypad';
import { findContacts } from '@/corvane/records/contacts/api';

import { DialerList } from './dialer-list';
import {
  filterDialerRows,
  mergeDialerRows,
  recentsFromConversations,
  rowsFromConversations,
} from './dialer-rows';
import { FromNumberPicker } from './from-number-picker';

/**
 * `as const` keeps the keys as literals, so `Mode` below is the union of these three. A new tab
 * also needs its branch in `DialerBody`.
 */
const MODES = [
  { key: 'keypad', label: 'Keypad', icon: 'keypad' },
  { key: 'recents', label: 'Recents', icon: 'time' },
  { key: 'contacts', label: 'Contacts', icon: 'people' },
] as const;
type Mode = (typeof MODES)[number]['key'];

type Props = {
  visible: boolean;
  onClose: () => void;
  companyNumbers: CompanyNumber[];
  conversations: PhoneConversation[];
};

/** A dialer for any phone number. The company number to call from can be changed. */
export function DialerModal({ visible, onClose, companyNumbers, conversations }: Props) {
  const call = useIncomingCall();
  const personId = personIdOf(useAuth().user);
  // Empty until the user picks a number. From then on the pick outranks the preferred number, also
  // after the sheet is closed and reopened while this component stays mounted.
  const [chosen, setChosen] = useState('');
  const [picking, setPicking] = useState(false);
  const [mode, setMode] = useState<Mode>('keypad');
  // Worked out on each render, so company numbers that arrive late still give a default. It can be
  // empty even when numbers exist, for instance when the only one is assigned to a colleague; the
  // user then has to pick.
  const from = chosen || selectPreferredFromNumber(companyNumbers, personId);

  // Each failed check shows an alert and returns before `close`, so the sheet stays open and the
  // typed digits are kept for another attempt.
  const placeCall = (phone: string, name?: string) => {
    // The cleaned number is what gets called, not the text that was typed: "*67" becomes "67".
    const number = dialable(phone);
    if (!number) return showAlert('Invalid number', 'Enter a valid phone number to call.');
    if (!call?.available) return showAlert(...UNAVAILABLE);
    if (!from) return showAlert(...NO_COMPANY_NUMBER);
    // Not awaited, so the sheet closes at once instead of waiting for the call to be set up.
    void call.placeCall(number, from, name);
    close();
  };
  // The tab has to be reset here because `mode` outlasts the sheet's content. The close button,
  // the sheet itself and a placed call all come through this function, so the next opening starts
  // on the keypad.
  const close = () => {
    setMode('keypad');
    onClose();
  };

  // The sheet's own scrolling is off because each tab brings its own scroller. Only the two list
  // tabs ask for the tall sheet.
  return (
    <BottomSheet
      visible={visible}
      maxHeight={0.88}
      tall={mode !== 'keypad'}
      scrolls={false}
      onClose={close}
    >
      <View style={styles.head}>
        <Pressable
          role="button"
          disabled={companyNumbers.length === 0}
          hitSlop={8}
          style={styles.from}
          onPress={() => setPicking(true)}
        >
          <Text style={[text.body, styles.fromLabel]}>From</Text>
          <Text style={text.smallName}>{from ? formatPhoneDisplay(from) : 'No number'}</Text>
          <Icon name="chevron-down" size={16} color={colors.textSecondary} />
        </Pressable>
        <IconButton icon="close" label="Close" onPress={close} />
      </View>
      <Segmented options={MODES} value={mode} onChange={setMode} />
      <DialerBody mode={mode} conversations={conversations} onCall={placeCall} />
      <FromNumberPicker
        visible={picking}
        numbers={companyNumbers}
        selected={from}
        onSelect={setChosen}
        onClose={() => setPicking(false)}
      />
    </BottomSheet>
  );
}

type BodyProps = {
  mode: Mode;
  conversations: PhoneConversation[];
  /**
   * The name is missing for a dialled number and given for a tapped row.
   */
  onCall: (phone: string, name?: string) => void;
};

/** The dialer's current tab. Unmounts with the sheet, so each opening starts with empty fields. */
function DialerBody({ mode, conversations, onCall }: BodyProps) {
  // Holds the raw keys, and formatting is applied only for display. Delete therefore removes one
  // key, so "312" becomes "31", and a long press clears them all.
  const [dialed, setDialed] = useState('');
  const [search, setSearch] = useState('');
  const edge = useSheetBottom();
  // The search text survives a change of tab, but is passed to the lookup only while Contacts is
  // shown.
  const { found } = useLookup(mode === 'contacts' ? search : '', findContacts, { delay: 0 });
  // Conversation rows go first, so their name wins when a contact has the same number. Until a
  // lookup has results, the list holds the people from conversations alone. The server doesn't
  // search those, so the merged rows are filtered by the search text again below.
  const contacts = mergeDialerRows(rowsFromConversations(conversations), found ?? []);

  return (
    <>
      {mode === 'keypad' && (
        <ScrollView
          style={styles.scroller}
          contentContainerStyle={[styles.keypad, { paddingBottom: edge }]}
        >
          <FittedText style={styles.dialed}>{formatPhoneDisplay(dialed)}</FittedText>
          <Keypad lettered onKey={(key) => setDialed(dialed + key)} />
          <View style={styles.foot}>
            <View style={styles.cell} />
            <CallButton
              icon="call"
              spokenLabel="Call"
              color="#34C759"
              disabled={!dialed}
              onPress={() => onCall(dialed)}
            />
            <View style={styles.cell}>
              {dialed !== '' && (
                <Pressable
                  role="button"
                  aria-label="Delete the last digit"
                  hitSlop={14}
                  onPress={() => setDialed(dialed.slice(0, -1))}
                  onLongPress={() => setDialed('')}
                >
                  <Icon name="backspace-outline" size={26} color={colors.textSecondary} />
                </Pressable>
              )}
            </View>
          </View>
        </ScrollView>
      )}
      {mode === 'recents' && (
        <DialerList
          rows={recentsFromConversations(conversations)}
          empty="No recent conversations."
          onCall={onCall}
        />
      )}
      {mode === 'contacts' && (
        <>
          <SearchBar value={search} onChangeText={setSearch} placeholder="Search contacts" />
          <DialerList
            rows={filterDialerRows(contacts, search)}
            empty="No contacts found."
            onCall={onCall}
          />
        </>
      )}
    </>
  );
}

/**
 * The two equal cells in `foot` keep the call button centred, whether or not the delete key is
 * shown. The fixed height of `dialed` keeps the keypad from moving when the first digit appears.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingBottom: spacing.sm,
  },
  from: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fromLabel: { color: colors.textMuted },
  scroller: { flexGrow: 0, flexShrink: 1 },
  keypad: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.lg },
  dialed: {
    height: 44,
    fontFamily: fonts.medium,
    fontSize: 30,
    lineHeight: 44,
    color: colors.text,
  },
  foot: { flexDirection: 'row', alignItems: 'center', width: 264 },
  cell: { flex: 1, alignItems: 'center' },
});
