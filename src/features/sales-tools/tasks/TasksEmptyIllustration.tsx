/*
 * Draws a sheet of paper with a title line and five bulleted lines. The lines stand 16 units
 * apart, and their widths alternate between 56 and 42, starting with 56.
 */
import { Drawing, INK, Raised, Rings, Sheet, Sparkle, TextLine } from '#components/illustrations/Drawing.tsx';

export const TasksEmptyIllustration = () => (
  <Drawing propTestId="tasks-empty-state-illustration">
    <Rings />
    <Raised x={100} y={100}>
      <Sheet width={100} height={124} />
      <TextLine x={-34} y={-42} width={44} />
      {[-20, -4, 12, 28, 44].map((y, line) => (
        <g key={y}>
          <circle cx="-31" cy={y} r="3" fill={INK.print} />
          <TextLine x={-22} y={y} width={line % 2 ? 42 : 56} faint />
        </g>
      ))}
    </Raised>
    <Sparkle x={168} y={56} />
    <Sparkle x={32} y={144} size={5} />
  </Drawing>
);
