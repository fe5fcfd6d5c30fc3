/*
 * Puts a visible label, a shared placeholder and a typed value around the general select. The
 * caller supplies the items as children, along with further select props.
 */
import { useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { InputLabel } from '#ui/input/InputLabel.tsx';
import { Select, type SelectProps } from '#ui/select/Select.tsx';

type Props<Value> = Omit<SelectProps, 'selected' | 'onChange'> & {
  labelId: MessageId;
  testId: string;
  value: Value | null;
  /**
   * The select reports a plain string, which is cast to `Value` unchecked. An item whose id is not
   * a `Value` would therefore pass a wrong value on without a type error.
   */
  onChange: (value: Value) => void;
};

/** The ids of its items are the values. */
export function LabelledSelect<Value extends string>({ labelId, testId, value, onChange, ...others }: Props<Value>) {
  const { formatMessage } = useIntl();
  const label = formatMessage({ id: labelId });
  const triggerProps = { 'aria-label': label, 'data-testid': testId };
  return (
    <div>
      <InputLabel.Text>{label}</InputLabel.Text>
      <Select
        {...others}
        usePortal
        selected={value ?? ''}
        placeholder={formatMessage({ id: 'Features.PowerDialer.WrapUp.placeholder_select' })}
        triggerElementProps={triggerProps}
        onChange={(id) => onChange(id as Value)}
      />
    </div>
  );
}
