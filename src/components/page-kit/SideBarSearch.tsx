import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconButton } from '../icon-button/IconButton.tsx';
import styles from './SideBarSearch.module.css';

type Props = {
  onChange?: (text: string) => void;
  placeholder?: string;
  className?: string;
};

const characters = new Intl.Segmenter();

/** A character, such as an emoji or an accented letter, can be several UTF-16 code units long. */
const removeLastCharacter = (text: string) => text.slice(0, [...characters.segment(text)].at(-1)?.index);

/** The search box above a list. It keeps its own text: for an empty box, give it a new key. */
export function SideBarSearch({ onChange, placeholder, className }: Props) {
  const { formatMessage } = useIntl();
  const [text, setText] = useState('');
  const input = useRef<HTMLInputElement>(null);
  const label = placeholder || formatMessage({ id: 'SideBarSearch.placeholder' });

  const changeText = (newText: string) => {
    setText(newText);
    onChange?.(newText);
  };

  return (
    <search className={classNames(styles.search, className)}>
      <IconCommon name={IconName.SEARCH} className={styles.icon} />
      <input
        ref={input}
        type="text"
        name="SideBarSearch"
        autoComplete="off"
        className={styles.input}
        placeholder={label}
        aria-label={label}
        value={text}
        onChange={(event) => changeText(event.target.value)}
      />
      {text && (
        <IconButton
          iconName={IconName.BACKSPACE}
          className={styles.backspace}
          aria-label={formatMessage({ id: 'SideBarSearch.backspace' })}
          onClick={() => {
            changeText(removeLastCharacter(text));
            input.current?.focus();
          }}
        />
      )}
    </search>
  );
}
