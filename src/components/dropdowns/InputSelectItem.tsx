import { SelectItem, type SelectItemProps } from '#ui/dropdown/SelectItem.tsx';

/** An option of an `InputSelect`. */
export const InputSelectItem = (props: SelectItemProps) => <SelectItem {...props} />;
InputSelectItem.displayName = SelectItem.displayName;
