import { FormattedMessage } from 'react-intl';
import { Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '#components/illustrations/Drawing.tsx';
import styles from './EmptyPlaybook.module.css';

export const EmptyPlaybook = () => (
  <div className={styles.box}>
    <Drawing className={styles.drawing}>
      <Rings />
      <Raised x={100} y={100}>
        <Sheet width={132} height={96} />
        <path d="M0-48V48" stroke={INK.faint} strokeWidth="2" />
        {[-26, -10, 6, 22].map((y, line) => (
          <g key={y}>
            <TextLine x={-52} y={y} width={line % 2 ? 30 : 40} faint={line > 0} />
            <TextLine x={12} y={y} width={line % 2 ? 40 : 28} faint />
          </g>
        ))}
      </Raised>
      <Sparkle x={170} y={40} />
    </Drawing>
    <FormattedMessage id="Features.Playbooks.no_playbooks" />
  </div>
);
