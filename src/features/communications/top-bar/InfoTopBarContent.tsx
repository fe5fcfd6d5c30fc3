/*
 * Renders up to two lines of text, the second one under the first. A row that is missing or empty
 * leaves out its whole element, so no blank heading remains.
 */
import { testIdProps } from '#core/testIds.ts';
import styles from './InfoTopBarContent.module.css';

type Props = {
  mainRow?: string;
  additionalRow?: string;
  /** The main row is the pane's heading, unless it names one of several people. */
  as?: 'h2' | 'p';
  propTestIds?: { mainRow?: string; additionalRow?: string };
  className?: string;
};

/**
 * The main text is repeated as the `title`, which lets the browser show it in full on hover.
 */
export const InfoTopBarContent = ({ mainRow, additionalRow, as: Main = 'h2', propTestIds, className }: Props) => (
  <div className={className}>
    {mainRow && (
      <Main {...testIdProps(propTestIds?.mainRow)} className={styles.main} title={mainRow}>
        {mainRow}
      </Main>
    )}
    {additionalRow && (
      <p {...testIdProps(propTestIds?.additionalRow)} className={styles.additional}>
        {additionalRow}
      </p>
    )}
  </div>
);
