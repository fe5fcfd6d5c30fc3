/*
 * Narrows an unknown value to `IconName` by a lookup at run time.
 */
import { IconName } from '../icon/IconName.ts';

/**
 * Typed as `unknown[]` so that `includes` accepts a value of any type.
 */
const iconNames: unknown[] = Object.values(IconName);

export const isIconName = (value: unknown): value is IconName => iconNames.includes(value);
