import { INK, Raised, Sheet } from '../Drawing.tsx';

/** The sheet of a month, with the day on which a plan ends. */
export const Calendar = () => (
  <Raised x={96} y={98} turn={-5}>
    <Sheet width={104} height={100} radius={12} />
    <path d="M-52-22V-38A12 12 0 0 1-40-50H40A12 12 0 0 1 52-38V-22Z" fill={INK.accent} />
    <path d="M-26-58V-43M26-58V-43" stroke={INK.print} strokeWidth="6" />
    {[-4, 14, 32].flatMap((y) =>
      [-34, -17, 0, 17, 34].map((x) => (
        <rect key={`${x} ${y}`} x={x - 5} y={y - 5} width="10" height="10" rx="3" fill={INK.faint} />
      )),
    )}
    <rect x="-5" y="9" width="10" height="10" rx="3" fill={INK.accent} />
  </Raised>
);
