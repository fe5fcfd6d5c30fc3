/*
 * Lays out an empty page from top to bottom: drawing, title, description and an optional button.
 * The page type and the two account flags go to the text lookups, which return message ids that
 * are formatted here. The same three values go on to PageEmptyStateButton, so the button label
 * follows the same account as the texts above it.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { testIdProps, testIds } from '#core/testIds.ts';
import { PageEmptyStateButton } from './PageEmptyStateButton.tsx';
import styles from './PageEmptyStateCore.module.css';
import { PageEmptyStateIllustration } from './PageEmptyStateIllustration.tsx';
import { PageEmptyStateType } from './PageEmptyStateType.ts';
import { getPageEmptyStateDescriptionId, getPageEmptyStateTitleId } from './pageEmptyStateTexts.ts';

type Props = {
  type?: PageEmptyStateType;
  isUserB2B?: boolean;
  isUserPremium?: boolean;
  hasTitle?: boolean;
  hasDescription?: boolean;
  /**
   * Also gates customButton: without this flag neither button is rendered.
   */
  hasButton?: boolean;
  /**
   * Reaches only the usual button; a customButton has to bring its own handler.
   */
  buttonOnClick?: () => void;
  /** In place of the page's usual button. */
  customButton?: ReactNode;
};

/** Fills a page whose user has nothing of its kind yet. */
export function PageEmptyStateCore({
  type = PageEmptyStateType.CALLS,
  isUserB2B = false,
  isUserPremium = false,
  hasTitle = true,
  hasDescription = true,
  hasButton = false,
  buttonOnClick,
  customButton,
}: Props) {
  const { formatMessage } = useIntl();
  // The fallback to the usual button uses ??, so only null or undefined bring it back. A
  // customButton of false keeps the actions box but leaves it empty.
  return (
    <div {...testIdProps(testIds.pageEmptyStateRoot)} className={styles.page}>
      <PageEmptyStateIllustration type={type} propTestId={testIds.pageEmptyStateIllustration} />
      {hasTitle && (
        <h2 {...testIdProps(testIds.pageEmptyStateTitle)} className={styles.title}>
          {formatMessage({ id: getPageEmptyStateTitleId(type, isUserB2B, isUserPremium) })}
        </h2>
      )}
      {hasDescription && (
        <p {...testIdProps(testIds.pageEmptyStateDescription)} className={styles.description}>
          {formatMessage({ id: getPageEmptyStateDescriptionId(type, isUserB2B, isUserPremium) })}
        </p>
      )}
      {hasButton && (
        <div className={styles.actions}>
          {customButton ?? (
            <PageEmptyStateButton
              type={type}
              isUserB2B={isUserB2B}
              isUserPremium={isUserPremium}
              buttonOnClick={buttonOnClick}
              propTestId={testIds.pageEmptyStateButton}
            />
          )}
        </div>
      )}
    </div>
  );
}
