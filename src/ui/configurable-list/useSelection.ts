import { useCallback } from 'react';

type Options<Value> = {
  /** All that can be selected, in the order of the list. */
  values: Value[];
  selected: Value[];
  /** Receives the new selection, in the order of the list too. */
  onChange: (selected: Value[]) => void;
};

/** Selects rows one by one or all at once. The caller keeps the selection. */
export function useSelection<Value extends string | number>({ values, selected, onChange }: Options<Value>) {
  const isAllSelected = values.length > 0 && selected.length === values.length;

  const isSelected = useCallback((value: Value) => selected.includes(value), [selected]);

  const toggle = useCallback(
    (toggled: Value) => {
      const isInNewSelection = (value: Value) => selected.includes(value) !== (value === toggled);
      onChange(values.filter(isInNewSelection));
    },
    [values, selected, onChange],
  );

  const toggleAll = useCallback(() => onChange(isAllSelected ? [] : [...values]), [values, isAllSelected, onChange]);

  return { isAllSelected, isSomeSelected: selected.length > 0 && !isAllSelected, isSelected, toggle, toggleAll };
}
