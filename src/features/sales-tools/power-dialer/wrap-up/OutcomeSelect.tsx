/*
 * Lets the user choose the final outcome of a call from a list that can be searched. The search
 * text is the only state here; at each render it filters the translated labels, and the remaining
 * outcomes become the items of the select. The chosen outcome itself belongs to the parent and
 * passes straight through to the labelled select.
 */
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useSearchAnnouncement } from '#components/search-results/useSearchAnnouncement.ts';
import {
  CALL_OUTCOME_LABELS,
  PROSPECT_OUTCOME_BY_CALL_OUTCOME,
  WRAP_UP_CALL_OUTCOMES,
} from '#core/power-dialer/outcomes.ts';
import type { CallOutcome } from '#core/power-dialer/types.ts';
import type { PopperModifiers } from '#ui/popover/useDropdownPopper.ts';
import { Search } from '#ui/search/Search.tsx';
import { Select } from '#ui/select/Select.tsx';
import { PROSPECT_OUTCOME_ICONS } from '../icons.ts';
import { LabelledSelect } from './LabelledSelect.tsx';
import styles from './OutcomeSelect.module.css';

const TEST_ID = 'power-dialer-wrap-up-outcome';

/**
 * When the preferred side has no room, the list tries above, then left, then right. `altAxis` also
 * lets it shift towards its trigger, even over it, and without `tether` it may move clear of the
 * trigger's edge to stay visible.
 */
const STAY_IN_SIGHT: PopperModifiers = [
  { name: 'flip', options: { fallbackPlacements: ['top', 'left', 'right'], padding: 8 } },
  { name: 'preventOverflow', options: { boundary: 'clippingParents', altAxis: true, tether: false, padding: 8 } },
];

/**
 * Two lookups lead from the call outcome to a prospect outcome and then to its icon. An outcome
 * without a prospect outcome shows no icon.
 */
function FollowUpIcon({ outcome }: { outcome: CallOutcome }) {
  const followUp = PROSPECT_OUTCOME_BY_CALL_OUTCOME[outcome];
  const Icon = followUp && PROSPECT_OUTCOME_ICONS[followUp];
  return Icon && <Icon size="small" className={styles.followUp} />;
}

type Props = { value: CallOutcome | null; onChange: (outcome: CallOutcome) => void };

export function OutcomeSelect(props: Props) {
  const { formatMessage } = useIntl();
  const [searchText, setSearchText] = useState('');
  const searchField = useRef<HTMLInputElement>(null);
  const searchLabel = formatMessage({ id: 'Features.PowerDialer.Header.placeholder_search' });
  // Spaces around the text and its case do not matter: " Call " becomes "call". An empty text is
  // part of every label, so it leaves the whole list.
  const wanted = searchText.trim().toLowerCase();
  const outcomes = WRAP_UP_CALL_OUTCOMES.map((outcome) => ({
    outcome,
    label: formatMessage({ id: CALL_OUTCOME_LABELS[outcome] }),
  })).filter(({ label }) => label.toLowerCase().includes(wanted));
  useSearchAnnouncement({ searchText, count: outcomes.length });

  // The text is cleared on opening and on closing, so a filter from an earlier search never hides
  // outcomes at the next opening.
  const onDropdownToggle = (isOpen: boolean) => {
    setSearchText('');
    if (isOpen) searchField.current?.focus();
  };

  return (
    <LabelledSelect
      {...props}
      labelId="Features.PowerDialer.WrapUp.label_final_outcome"
      testId={TEST_ID}
      itemVariant="radio"
      popperModifiers={STAY_IN_SIGHT}
      dropdownElementProps={{ className: styles.list }}
      onDropdownToggle={onDropdownToggle}
    >
      <Search
        ref={searchField}
        variant="variant-02"
        fontSize="small"
        value={searchText}
        aria-label={searchLabel}
        placeholder={searchLabel}
        data-testid={`${TEST_ID}-search`}
        className={styles.search}
        onChange={({ target }) => setSearchText(target.value)}
      />
      {outcomes.map(({ outcome, label }) => (
        <Select.Item
          key={outcome}
          id={outcome}
          data-testid={`${TEST_ID}-${outcome}`}
          rightElement={<FollowUpIcon outcome={outcome} />}
        >
          {label}
        </Select.Item>
      ))}
    </LabelledSelect>
  );
}
