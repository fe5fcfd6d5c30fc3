import * as yup from 'yup';
import { getIntl } from '#core/intl.ts';
import { setDefaultMessages } from '#core/validationSchemas.ts';

/**
 * The schema of a form, of fields made with the builders it hands over. Rules without a message of their own speak the
 * language of this moment.
 */
export function applyDefaultValidationSchema<Shape extends yup.ObjectShape>(
  buildShape: (builders: typeof yup) => Shape,
) {
  const { formatMessage } = getIntl();
  setDefaultMessages(formatMessage);
  yup.setLocale({ mixed: { required: () => formatMessage({ id: 'InputErrors.General.required' }) } });
  return yup.object(buildShape(yup));
}
