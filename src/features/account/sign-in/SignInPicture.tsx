/*
 * Draws the picture beside the sign-in card from shared SVG parts. Three pale circles around the
 * centre of the 420 wide drawing form the ground, and the call, the conversation and the voicemail
 * lie on top. SVG paints in document order, so a later element covers an earlier one. Coordinates
 * inside a `Raised` count from its own point, which is why many are negative.
 */
import {
  Drawing,
  HandsetGlyph,
  INK,
  Person,
  Raised,
  Sheet,
  Sparkle,
  TextLine,
} from '#components/illustrations/Drawing.tsx';
import { classNames } from '#ui/classNames.ts';
import styles from './SignInPicture.module.css';

/**
 * Heights of the bars in the voicemail, one entry for each bar.
 */
const WAVE = [8, 14, 22, 12, 26, 18, 30, 20, 10, 24, 16, 28, 14, 20, 10, 6];
/**
 * The bars with index 0 to 5 take the accent colour, the other ten the print colour.
 */
const PLAYED_BARS = 6;

/** A call that rings, a conversation and a voicemail: what the program is about. */
export const SignInPicture = ({ className }: { className?: string }) => (
  <div className={classNames(styles.ground, className)}>
    <Drawing size={420} className={styles.drawing}>
      {[205, 155, 105].map((radius) => (
        <circle key={radius} cx="210" cy="210" r={radius} fill={INK.paper} opacity="0.4" />
      ))}
      <IncomingCall />
      <Conversation />
      <Voicemail />
      <Sparkle x={58} y={64} size={12} color={INK.accent} />
      <Sparkle x={372} y={196} size={14} color={INK.accent} />
      <Sparkle x={44} y={262} size={9} color={INK.paper} />
      <Sparkle x={330} y={382} size={10} color={INK.paper} />
    </Drawing>
  </div>
);

/**
 * One handset glyph serves both buttons: turned by 135 degrees on the danger colour it declines,
 * upright on the accent colour it answers.
 */
const IncomingCall = () => (
  <Raised x={216} y={98}>
    <Sheet width={292} height={84} radius={20} />
    <g transform="translate(-104 0)">
      <Person radius={25} />
    </g>
    <TextLine x={-66} y={-9} width={76} />
    <TextLine x={-66} y={9} width={50} faint />
    <circle cx="58" r="20" fill="var(--color-danger)" />
    <g transform="translate(58 1) rotate(135) scale(0.9)">
      <HandsetGlyph />
    </g>
    <circle cx="110" r="26" fill={INK.tint} />
    <circle cx="110" r="20" fill={INK.accent} />
    <g transform="translate(110 0) scale(0.9)">
      <HandsetGlyph />
    </g>
  </Raised>
);

/**
 * The bubbles are paths and not `Sheet`s because one corner of each stays square: the bottom left
 * of the first and the bottom right of the second. The other corners have a radius of 16.
 */
const Conversation = () => (
  <>
    <Raised x={150} y={196}>
      <path d="M-82-30H72a16 16 0 0 1 16 16V14A16 16 0 0 1 72 30H-98V-14A16 16 0 0 1-82-30Z" fill={INK.paper} />
      <TextLine x={-78} y={-8} width={140} />
      <TextLine x={-78} y={9} width={92} faint />
    </Raised>
    <Raised x={288} y={262}>
      <path d="M-62-22H62a16 16 0 0 1 16 16V22H-62A16 16 0 0 1-78 6V-6A16 16 0 0 1-62-22Z" fill={INK.accent} />
      <rect x="-58" y="-3" width="100" height="6" rx="3" fill={INK.paper} />
    </Raised>
  </>
);

/**
 * The bars are 10.5 apart and 5 wide, so the last one, index 15, runs from 101.5 to 106.5.
 * Starting at minus half its height centres a bar on the middle line: a height of 30 reaches from
 * -15 to 15.
 */
const Voicemail = () => (
  <Raised x={190} y={336}>
    <Sheet width={260} height={72} radius={20} />
    <circle cx="-92" r="20" fill={INK.accent} />
    <path d="M-97-8V8L-84 0Z" fill={INK.paper} stroke={INK.paper} strokeWidth="2" />
    {WAVE.map((height, index) => (
      <rect
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change their order.
        key={index}
        x={-56 + index * 10.5}
        y={-height / 2}
        width="5"
        height={height}
        rx="2.5"
        fill={index < PLAYED_BARS ? INK.accent : INK.print}
      />
    ))}
  </Raised>
);
