import * as yup from 'yup';
import { getIntl } from '#core/intl.ts';
import { setDefaultMessages } from '#core/validationSchemas.ts';

/**
 * Builds the schema of a form from the field builders that it passes to the callback. Rules without their own message
 * use the current language.
 */
export function applyDefaultValidationSchema<Shape extends yup.ObjectShape>(
  buildShape: (builders: typeof yup) => Shape,
) {
  const { formatMessage } = getIntl();
  setDefaultMessages(formatMessage);
  yup.setLocale({ mixed: { required: () => formatMessage({ id: 'InputErrors.General.required' }) } });
  return yup.object(buildShape(yup));
}
