import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/**
 * Whether the node is an element of a component with one of these display names. So a menu knows its trigger and a
 * select its options, also when the program brings its own component of that name.
 */
export const isPart = <Props>(node: ReactNode, ...displayNames: string[]): node is ReactElement<Props> =>
  isValidElement(node) &&
  typeof node.type !== 'string' &&
  'displayName' in node.type &&
  displayNames.includes(String(node.type.displayName));

/** What a label reads, without the elements around its texts. */
export const getLabelText = (label: ReactNode): string =>
  Children.toArray(label)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? getLabelText(part.props.children) : part))
    .join('');
