/*
 * Shows the text of an error page and its one button. It keeps no state: the texts arrive ready
 * through the props, and a press goes straight to `onClick`.
 */
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { Heading } from '#ui/typography/Heading.tsx';
import { Text } from '#ui/typography/Text.tsx';
import styles from './ErrorInfo.module.css';

type Props = {
  title: string;
  description: string;
  buttonText: string;
  onClick: () => void;
  className?: string;
  /**
   * Affects only the colour scheme of the button.
   */
  isProjectB2B: boolean;
};

/**
 * The title is an `h1` for the document's structure, whatever its small visual size.
 */
export function ErrorInfo({ title, description, buttonText, onClick, className, isProjectB2B }: Props) {
  return (
    <div className={classNames(styles.info, className)}>
      <Heading type="h1" size="small" weight="bold" className={styles.title}>
        {title}
      </Heading>
      <Text type="p" size="medium" className={styles.description}>
        {description}
      </Text>
      <Button size="large" colorScheme={isProjectB2B ? 'brand-b2b' : 'brand-b2c'} onClick={onClick}>
        {buttonText}
      </Button>
    </div>
  );
}
