import { type ComponentProps, useId } from 'react';

/** The program's mark: a turtle that looks ahead. */
export function IconAppLogo(props: ComponentProps<'svg'>) {
  const gradientId = useId();
  return (
    <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true" {...props}>
      <defs>
        <linearGradient id={gradientId} x1="1" y1="0" x2="0" y2="1">
          <stop stopColor="#2DD08C" />
          <stop offset="1" stopColor="#2A625B" />
        </linearGradient>
      </defs>
      <circle cx="12" cy="12" r="12" fill="#E5FFF4" />
      <g fill={`url(#${gradientId})`}>
        <rect x="5.8" y="12.8" width="4.6" height="6.2" rx="2.3" />
        <rect x="12.4" y="8.3" width="8.2" height="6.4" rx="3.2" />
        <path d="M3.4 15.7a6.4 6.4 0 0 1 12.8 0c0 .8-.5 1.3-1.3 1.3H4.7c-.8 0-1.3-.5-1.3-1.3z" />
      </g>
      <circle cx="17.9" cy="10.9" r=".9" fill="#FFF" />
    </svg>
  );
}
