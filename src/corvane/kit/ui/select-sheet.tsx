import { useState } from 'react';

import type { IconName } from '@/corvane/kit/icons/icon';

import { Avatar } from './avatar';
import { PickRow } from './pick-row';
import { PickerSheet } from './picker-sheet';
import { isSelected, matchingOptions, type SelectOption } from './select-options';

type Props<Id extends string | number> = {
  visible: boolean;
  title: string;
  options: SelectOption<Id>[];
  selectedId?: string | number | null;
  /** Called with the id of the selected option. The sheet doesn't close by itself. */
  onSelect: (id: Id) => void;
  onClose: () => void;
  loading?: boolean;
  /** The error message if the options couldn't be loaded. `onRetry` should load them again. */
  error?: string | null;
  onRetry?: () => void;
  /** The icon of options that have no avatar. */
  leadingIcon?: IconName;
  searchable?: boolean;
  searchPlaceholder?: string;
  /** The message if there are no options. `noMatches` is the one for a search without results. */
  noOptions?: string;
  noMatches?: string;
};

/** A bottom sheet to select one of the given options. Closing the sheet clears its search. */
export function SelectSheet<Id extends string | number>(props: Props<Id>) {
  const { visible, title, options, selectedId, onSelect, onClose, leadingIcon } = props;
  const { loading = false, error = null, onRetry, searchable = false, searchPlaceholder } = props;
  const { noOptions = 'No options available.', noMatches = 'No matches.' } = props;
  const [query, setQuery] = useState('');
  if (!visible && query !== '') setQuery('');
  const searched = searchable && !loading && !(error && options.length === 0);
  const shown = searchable ? matchingOptions(options, query) : options;
  return (
    <PickerSheet
      visible={visible}
      title={title}
      maxHeight={0.7}
      tall={false}
      search={searched ? query : undefined}
      onSearch={setQuery}
      searchPlaceholder={searchPlaceholder}
      list={{
        items: loading ? [] : shown,
        loading,
        refreshing: false,
        error: options.length === 0 ? error : null,
        refresh: onRetry,
      }}
      empty={query.trim() && options.length > 0 ? noMatches : noOptions}
      renderRow={({ id, label, sublabel, avatarUrl, avatarName, avatarLastname }) => (
        <PickRow
          title={label}
          subtitle={sublabel}
          icon={leadingIcon}
          picture={
            (avatarUrl || avatarName) && (
              <Avatar
                size={36}
                name={avatarName || label}
                lastname={avatarLastname}
                imageUrl={avatarUrl}
              />
            )
          }
          selected={isSelected(id, selectedId)}
          onPress={() => onSelect(id)}
        />
      )}
      onClose={onClose}
    />
  );
}
