/** The `class` attribute of these names; what is absent or switched off adds nothing. */
export const classNames = (...names: (string | false | null | undefined)[]) => names.filter(Boolean).join(' ');
