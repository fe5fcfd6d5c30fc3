/**
 * Holds a fixed switch, typed as `boolean` rather than the literal `true`, so the compiler keeps
 * both outcomes of a check open.
 */
export const IS_TASKS_ENABLED: boolean = true;
