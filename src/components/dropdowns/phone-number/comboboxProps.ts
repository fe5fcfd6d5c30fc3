/** What a text field says of the list that it suggests. */
export const getComboboxProps = (listId: string, isListOpen: boolean) =>
  ({
    role: 'combobox',
    'aria-autocomplete': 'list',
    'aria-expanded': isListOpen,
    'aria-controls': isListOpen ? listId : undefined,
  }) as const;
