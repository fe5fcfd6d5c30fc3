import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/**
 * Tells whether the node is an element of a component with one of these display names. A menu finds its trigger this
 * way, and a select its options, even if the program wraps them in a component of the same name.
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
