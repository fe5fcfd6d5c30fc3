import { cloneElement, type MouseEvent, type ReactElement, type ReactNode, type RefObject } from 'react';
import { DropdownOptions } from '../dropdown/DropdownOptions.tsx';
import type { SelectItemProps } from '../dropdown/SelectItem.tsx';
import { getLabelText, isPart } from '../parts.ts';
import { mergeRefs } from '../refs.ts';

export type SelectOption = ReactElement<SelectItemProps & { 'data-value'?: string }>;

export const isOption = (node: ReactNode): node is SelectOption => isPart(node, 'SelectItem');

type Props = Pick<SelectItemProps, 'variant' | 'size'> & {
  /** Options and other elements, in their order. */
  elements: ReactElement[];
  selected: string;
  /** Receives the element of each option that can be chosen, at its place among the options. */
  rows: RefObject<(HTMLElement | null)[]>;
  label?: string;
  onChoose: (id: string) => void;
};

export function SelectOptions({ elements, selected, rows, label, onChoose, variant, size }: Props) {
  const options = elements.filter(isOption);

  const makeChoosable = (option: SelectOption) => {
    const { props } = option;
    const position = options.indexOf(option);
    const isSelected = props.id === selected;
    return cloneElement(option, {
      key: props.id,
      tabIndex: props.isDisabled ? -1 : (props.tabIndex ?? 0),
      role: 'option',
      'aria-selected': isSelected,
      'data-value': getLabelText(props.children),
      isSelected,
      variant,
      size,
      ref: mergeRefs(props.ref, (row) => {
        rows.current[position] = props.isHidden || props.isDisabled ? null : row;
      }),
      onClick: (event: MouseEvent<HTMLDivElement>) => {
        if (props.isDisabled) return;
        onChoose(props.id);
        props.onClick?.(event);
      },
    });
  };

  // A search field before the options keeps its place, and so the focus, also when it leaves none of them.
  const start = options[0] ? elements.indexOf(options[0]) : elements.length;
  return (
    <>
      {elements.slice(0, start)}
      <DropdownOptions aria-label={label}>
        {elements.slice(start).map((element) => (isOption(element) ? makeChoosable(element) : element))}
      </DropdownOptions>
    </>
  );
}
