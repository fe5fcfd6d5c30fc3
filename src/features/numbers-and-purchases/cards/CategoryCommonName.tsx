/*
 * Shows a number's name as a heading and, if it is editable, lets the user rename it in place. A
 * click replaces the heading with NameField, which keeps the typed text to itself and hands it
 * back in one of two ways: onLeave when the focus has moved away, onFinish on Enter or Escape.
 * Both end in commit, which closes the field and decides whether there is anything to save; only
 * onFinish then brings the focus back to the button.
 */
import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { MAX_CATEGORY_NAME_LENGTH } from '#core/categories/names.ts';
import { renameCategory } from '#core/categories/operations.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { useClickOutside } from '#ui/popover/useClickOutside.ts';
import styles from './CategoryCommonName.module.css';

type Props = { categoryId: string; categoryName: string; isEditable?: boolean };

export function CategoryCommonName({ categoryId, categoryName, isEditable = false }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const button = useRef<HTMLButtonElement>(null);
  const [isEditing, setIsEditing] = useState(false);

  const commit = (newName: string) => {
    setIsEditing(false);
    // An empty or unchanged name sends no request. Escape relies on this: it hands back the stored
    // name, which equals categoryName.
    if (newName && newName !== categoryName) void dispatch(renameCategory({ categoryId, newName }));
  };
  const commitAndRefocus = (newName: string) => {
    // The button does not exist while the field is shown. flushSync makes React put it back at
    // once, so the next line has something to focus.
    flushSync(() => commit(newName));
    button.current?.focus();
  };

  // With the key, a name that changes elsewhere replaces what is being typed.
  if (isEditing)
    return <NameField key={categoryName} name={categoryName} onLeave={commit} onFinish={commitAndRefocus} />;

  const text = <span className={styles.text}>{categoryName}</span>;
  return (
    <h3 className={styles.root} aria-label={categoryName} title={categoryName}>
      {isEditable ? (
        <button
          ref={button}
          type="button"
          aria-label={formatMessage({ id: 'Categories.Labels.rename' }, { name: categoryName })}
          className={styles.wrapper}
          onClick={() => setIsEditing(true)}
        >
          {text}
          <IconCommon name={IconName.EDIT} size={IconSize.MINI} className={styles.icon} />
        </button>
      ) : (
        text
      )}
    </h3>
  );
}

type FieldProps = {
  name: string;
  /** The focus has gone elsewhere. */
  onLeave: (text: string) => void;
  /** Enter gives the typed text, and Escape the stored name. */
  onFinish: (text: string) => void;
};

function NameField({ name, onLeave, onFinish }: FieldProps) {
  const { formatMessage } = useIntl();
  // The element is kept in state and not in a ref, so that its arrival causes a render: the effect
  // then focuses and selects the text, and useClickOutside receives the element.
  const [input, setInput] = useState<HTMLInputElement | null>(null);
  const [text, setText] = useState(name);

  useEffect(() => {
    input?.focus();
    input?.select();
  }, [input]);
  // A press outside does not always blur the field.
  useClickOutside([input], () => input?.blur());

  const onKeyDown = (event: KeyboardEvent) => {
    // While an input method is composing, Enter confirms the characters being composed and must
    // not end the editing.
    if (event.nativeEvent.isComposing || (event.key !== 'Enter' && event.key !== 'Escape')) return;
    // Otherwise the same Enter would press the button that gets the focus.
    event.preventDefault();
    onFinish(event.key === 'Enter' ? text : name);
  };

  return (
    <input
      ref={setInput}
      aria-label={formatMessage({ id: 'Categories.Labels.rename' }, { name })}
      maxLength={MAX_CATEGORY_NAME_LENGTH}
      className={styles.input}
      value={text}
      onChange={(event) => setText(event.target.value)}
      onKeyDown={onKeyDown}
      // When the user only switches to another window, the field stays the active element.
      onBlur={({ target }) => target !== document.activeElement && onLeave(text)}
    />
  );
}
