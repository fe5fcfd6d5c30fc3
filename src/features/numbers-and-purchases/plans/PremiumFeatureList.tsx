import clock from '@material-design-icons/svg/round/access_time_filled.svg?raw';
import notes from '@material-design-icons/svg/round/description.svg?raw';
import monitor from '@material-design-icons/svg/round/desktop_windows.svg?raw';
import devices from '@material-design-icons/svg/round/devices.svg?raw';
import scheduleSend from '@material-design-icons/svg/round/schedule_send.svg?raw';
import translate from '@material-design-icons/svg/round/translate.svg?raw';
import wifiCalling from '@material-design-icons/svg/round/wifi_calling_3.svg?raw';
import { FormattedMessage } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './PremiumFeatureList.module.css';

/** Each name is the suffix of the ids of its feature's two texts. */
const PREMIUM_FEATURES = [
  { name: 'webapp_access', color: '#FFC53F', Glyph: createGlyph(monitor) },
  { name: 'sms_scheduling', color: 'var(--color-success)', Glyph: createGlyph(scheduleSend) },
  { name: 'multi_device_support', color: 'var(--color-info)', Glyph: createGlyph(devices) },
  { name: 'zelvo_calls', color: 'var(--color-b2c-main)', Glyph: glyphs.CALL },
  { name: 'call_notes', color: '#D17B0F', Glyph: createGlyph(notes) },
  { name: 'zelvo_scheduling', color: '#FF8959', Glyph: createGlyph(clock) },
  { name: 'calls_over_internet', color: 'var(--color-mint-green)', Glyph: createGlyph(wifiCalling) },
  { name: 'voicemail_transcription', color: 'var(--color-purple-violet)', Glyph: glyphs.VOICEMAIL },
  { name: 'private_mode', color: 'var(--color-navy-blue)', Glyph: glyphs.VISIBILITY_OFF },
  { name: 'multi_lang_voicemail', color: 'var(--color-hr-pink)', Glyph: createGlyph(translate) },
] as const;

export const PremiumFeatureList = () => (
  <ul className={styles.list}>
    {PREMIUM_FEATURES.map(({ name, color, Glyph }) => (
      <li key={name} className={styles.feature}>
        <span className={styles.icon} style={{ backgroundColor: color }}>
          <Glyph />
        </span>
        <div>
          <h4 className={styles.title}>
            <FormattedMessage id={`ModalPremiumPlan.Features.title_${name}`} />
          </h4>
          <p className={styles.description}>
            <FormattedMessage id={`ModalPremiumPlan.Features.description_${name}`} />
          </p>
        </div>
      </li>
    ))}
  </ul>
);
