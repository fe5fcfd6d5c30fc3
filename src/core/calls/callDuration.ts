/** The length of a call, in seconds, as the lists show it: `1h 1min 1sec`. */
export function formatCallDuration({ callDuration }: { callDuration: number }): { callDurationAsFormatted: string } {
  const duration = Math.max(0, callDuration);
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = duration % 60;
  const parts = [
    hours > 0 ? `${hours}h` : '',
    minutes > 0 ? `${minutes}min` : '',
    seconds >= 1 || duration === 0 ? `${Math.floor(seconds)}sec` : '',
  ];
  return { callDurationAsFormatted: parts.join(' ').trim() };
}
