import { type KeyboardEvent, type RefObject, useId, useState } from 'react';
import { markEscapeHandled } from '#ui/escape/handledEscape.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';
import { useFocusLeave } from '#ui/popover/useFocusLeave.ts';
import {
  type SuggestedContactsOptions,
  useSuggestedContacts,
} from '../../contact-number-selector/useSuggestedContacts.ts';

type Options = SuggestedContactsOptions & {
  input: RefObject<HTMLInputElement | null>;
  text: string;
  /** Keeps the list closed, until the user comes back to the input or types. */
  isDisabled: boolean;
  /** The user goes on to something outside the field. */
  onLeave?: () => void;
};

/**
 * Suggests contacts' numbers for a text input. The field is the element around the input and its list, which is a
 * `DropdownPhoneNumber`. The list is open while `listProps` is there.
 */
export function usePhoneNumberSuggestions({ input, text, isDisabled, onLeave, ...contactOptions }: Options) {
  const [field, setField] = useState<HTMLElement | null>(null);
  const listId = useId();
  const [isListWanted, setIsListWanted] = useState(false);
  if (isListWanted && isDisabled) setIsListWanted(false);

  const searchText = text.trim();
  const { contacts, ...suggestions } = useSuggestedContacts(searchText, contactOptions);
  const hasOptions = suggestions.options.length > 0;
  const isListOpen = isListWanted && (searchText !== '' || hasOptions);

  const openList = () => setIsListWanted(true);
  const closeList = () => setIsListWanted(false);
  const leave = () => {
    closeList();
    onLeave?.();
  };
  useClickOutside([field], leave);
  useFocusLeave({ referenceElement: field, isDisabled: false, onFocusLeave: leave });

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'Escape' && isListOpen) {
      markEscapeHandled(event.nativeEvent);
      // The focus opens the list, so it comes first.
      input.current?.focus();
      closeList();
    } else if (event.key === 'ArrowDown' && event.target === input.current) {
      event.preventDefault();
      openList();
      document.getElementById(listId)?.querySelector<HTMLElement>('[role=option]')?.focus();
    }
  };

  return {
    contacts,
    closeList,
    fieldProps: { ref: setField, onKeyDown },
    inputProps: {
      ref: input,
      role: 'combobox',
      'aria-autocomplete': 'list',
      'aria-expanded': isListOpen && hasOptions,
      'aria-controls': isListOpen && hasOptions ? listId : undefined,
      onFocus: openList,
      onInput: openList,
    } as const,
    listProps: isListOpen ? { ...suggestions, id: listId, anchor: field, searchText } : undefined,
  };
}
