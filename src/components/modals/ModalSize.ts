/**
 * Each value is also the end of a class name: `ModalSize.M` gives `size-m` in `ModalCore`.
 */
export const ModalSize = { XS: 'xs', S: 's', M: 'm', L: 'l', XL: 'xl', XXL: 'xxl' } as const;
export type ModalSize = (typeof ModalSize)[keyof typeof ModalSize];
