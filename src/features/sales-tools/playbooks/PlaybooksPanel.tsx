/*
 * Draws a popup with two views, picked by `chosen`: without it the list of playbooks, with it the
 * text of that one. The panel does not keep the choice itself: a click on a name or on the back
 * button goes out through `onChoose`, and the new `chosen` comes back as a prop. The only state
 * here belongs to the title, which measures whether its text is cut. The title and the body are
 * keyed by the chosen playbook's id, so a change of view mounts both anew.
 */
import { useCallback, useState } from 'react';
import { useIntl } from 'react-intl';
import { Link } from 'react-router';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import type { Playbook } from '#core/playbooks/api.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { takeEscape } from '#ui/escape/handledEscape.ts';
import { takeFocus } from '#ui/popover/elements.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { PlaybookDetails } from './PlaybookDetails.tsx';
import styles from './PlaybooksPanel.module.css';
import { getPlaybookPath } from './playbookPath.ts';

/**
 * Leaving out `chosen` means the list view, and `onChoose(undefined)` is how the panel asks to go
 * back to it.
 */
type Props = { playbooks: Playbook[]; chosen?: Playbook; onChoose: (playbook?: Playbook) => void; onClose: () => void };

/** Stands beside the calls, to read from while talking. */
export default function PlaybooksPanel({ playbooks, chosen, onChoose, onClose }: Props) {
  const { formatMessage } = useIntl();
  // Names the dialog in both views, but is the visible heading only while no playbook is chosen.
  const title = formatMessage({ id: 'Features.Playbooks.Popup.title' });

  return (
    <PopupVertical role="dialog" aria-label={title} className={styles.panel} onKeyDown={takeEscape(onClose)}>
      <div className={styles.header}>
        {chosen && (
          <IconButton
            size="small"
            colorScheme="black"
            aria-label={formatMessage({ id: 'Features.Playbooks.Popup.back' })}
            onClick={() => onChoose(undefined)}
          >
            <IconCommon name={IconName.CHEVRON_LEFT} />
          </IconButton>
        )}
        <Title key={chosen?.id} text={chosen?.name ?? title} />
        {chosen && <PlaybookOpenInFullPageLink playbookId={chosen.id} />}
        <IconButton
          size="small"
          colorScheme="black"
          aria-label={formatMessage({ id: 'General.Labels.close' })}
          onClick={onClose}
        >
          <IconCommon name={IconName.CLOSE} />
        </IconButton>
      </div>
      {/* Each new content takes the focus, so that the keyboard can scroll it. */}
      <PopupVertical.Body key={chosen?.id} ref={takeFocus} tabIndex={0} className={styles.body}>
        {chosen ? (
          <PlaybookDetails playbook={chosen} />
        ) : (
          <ul className={styles.list}>
            {playbooks.map((playbook) => (
              <li key={playbook.id} className={styles.item}>
                <button type="button" translate="no" onClick={() => onChoose(playbook)}>
                  <IconCommon name={IconName.BOOK} size={IconSize.TINY} />
                  <span>{playbook.name}</span>
                </button>
                <PlaybookOpenInFullPageLink playbookId={playbook.id} />
              </li>
            ))}
          </ul>
        )}
      </PopupVertical.Body>
    </PopupVertical>
  );
}

/** Shows the whole text in a tooltip when it does not fit its line. */
function Title({ text }: { text: string }) {
  const [isCut, setIsCut] = useState(false);
  const measure = useCallback(
    (line: HTMLElement | null) => setIsCut(line !== null && line.scrollWidth > line.clientWidth),
    [],
  );
  // The tooltip is switched off rather than left out, so the heading keeps its place in the tree
  // when `isCut` changes.
  return (
    <Tooltip content={text} isDisabled={!isCut} size="small" referenceClassName={styles.titleBox} usePortal>
      <h2 ref={measure} translate="no" className={styles.title}>
        {text}
      </h2>
    </Tooltip>
  );
}

/**
 * Used both in the panel's header and in each row of the list. The link shows only an icon, so its
 * label serves as tooltip and as accessible name.
 */
function PlaybookOpenInFullPageLink({ playbookId }: { playbookId: string }) {
  const label = useIntl().formatMessage({ id: 'Features.Playbooks.Popup.open_in_full_page_button' });
  return (
    <Tooltip content={label} size="small" placement="bottom-end" gutter={4} usePortal>
      <Link to={getPlaybookPath(playbookId)} aria-label={label} className={styles.link}>
        <IconCommon name={IconName.OPEN_IN_FULL} size={IconSize.TINY} />
      </Link>
    </Tooltip>
  );
}
