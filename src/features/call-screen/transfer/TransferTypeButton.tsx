import lock from '@material-design-icons/svg/round/lock.svg?raw';
import { type ComponentProps, Fragment, useState } from 'react';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import type { MessageId } from '#core/intl.ts';
import { classNames } from '#ui/classNames.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { Tooltip, TooltipSize } from '#ui/tooltip/Tooltip.tsx';
import styles from './TransferTypeButton.module.css';
import { TransferType } from './transferTypes.ts';

const LockGlyph = createGlyph(lock);

type Look = {
  title: MessageId;
  subtitle: MessageId;
  Icon: typeof glyphs.CALL;
  steps: [MessageId, typeof glyphs.CALL][];
};

const LOOKS: Record<TransferType, Look> = {
  [TransferType.COLD]: {
    title: 'Modals.CallTransferring.heading_cold_transfer',
    subtitle: 'Modals.CallTransferring.subheading_cold_transfer',
    Icon: glyphs.TRANSFER_CALL,
    steps: [
      ['Modals.CallTransferring.diagram_a', glyphs.CALL],
      ['Modals.CallTransferring.diagram_b', glyphs.CALL],
    ],
  },
  [TransferType.WARM]: {
    title: 'Modals.CallTransferring.heading_warm_transfer',
    subtitle: 'Modals.CallTransferring.subheading_warm_transfer',
    Icon: glyphs.PEOPLE,
    steps: [
      ['Modals.CallTransferring.diagram_a', glyphs.CALL],
      ['Modals.CallTransferring.diagram_c', glyphs.PEOPLE],
      ['Modals.CallTransferring.diagram_b', glyphs.CALL],
    ],
  },
};

type Props = Omit<ComponentProps<'button'>, 'type' | 'onClick'> & {
  type: TransferType;
  onClick: (type: TransferType) => void;
  isSelected: boolean;
  /** Announces a type that does not exist yet. */
  isDisabled?: boolean;
};

/** Chooses how a call is handed on, and shows who speaks with whom meanwhile. */
export function TransferTypeButton({ type, onClick, isSelected, isDisabled = false, className, ...others }: Props) {
  const { formatMessage } = useIntl();
  const [isHovered, setIsHovered] = useState(false);
  const { title, subtitle, Icon, steps } = LOOKS[type];

  return (
    <button
      {...others}
      type="button"
      aria-pressed={isSelected}
      aria-disabled={isDisabled}
      onClick={() => !isDisabled && onClick(type)}
      onPointerEnter={() => setIsHovered(true)}
      onPointerLeave={() => setIsHovered(false)}
      className={classNames(styles.button, className)}
    >
      <span className={styles.header}>
        <span className={styles.icon}>
          <Icon />
        </span>
        <span className={styles.title}>{formatMessage({ id: title })}</span>
        {isDisabled && (
          <Tooltip
            size={TooltipSize.SMALL}
            placement="bottom"
            gutter={5}
            isOpen={isHovered}
            content={formatMessage({ id: 'Modals.CallTransferring.coming_soon' })}
          >
            <LockGlyph />
          </Tooltip>
        )}
      </span>
      <span className={styles.subtitle}>{formatMessage({ id: subtitle })}</span>
      <span className={styles.steps}>
        {steps.map(([text, StepIcon], position) => (
          <Fragment key={text}>
            {position > 0 && <glyphs.ARROW_RIGHT_SHORT className={styles.arrow} />}
            <span className={styles.step}>
              <StepIcon />
              {formatMessage({ id: text })}
            </span>
          </Fragment>
        ))}
      </span>
    </button>
  );
}
