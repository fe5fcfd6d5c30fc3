import type { KeyboardEventHandler, Ref } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { InputCore } from '../inputs/InputCore.tsx';
import styles from './InputSearchCountry.module.css';

type Props = {
  onChange: (text: string) => void;
  onKeyDown?: KeyboardEventHandler<HTMLInputElement>;
  /** Without a value, the field keeps its own text. */
  value?: string;
  className?: string;
  autoFocus?: boolean;
  ref?: Ref<HTMLInputElement>;
};

export function InputSearchCountry({ className, ...inputProps }: Props) {
  const { formatMessage } = useIntl();
  return (
    <div className={classNames(styles.search, className)}>
      <IconCommon name={IconName.SEARCH} />
      <InputCore {...inputProps} placeholder={formatMessage({ id: 'InputSearchCountry.placeholder' })} />
    </div>
  );
}
