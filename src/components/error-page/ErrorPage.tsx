/*
 * Puts the text and the illustration of an error into the shared layout. The type decides only the
 * illustration, while the texts and the action come from the caller.
 */
import { ErrorIllustration, ErrorIllustrationType } from './ErrorIllustration.tsx';
import { ErrorInfo } from './ErrorInfo.tsx';
import { ErrorLayout } from './ErrorLayout.tsx';

export const ErrorPageType = {
  ERROR_CHUNK: 'ERROR_CHUNK',
  ERROR_404: 'ERROR_404',
  ERROR_500: 'ERROR_500',
  ERROR_PAYMENT: 'ERROR_PAYMENT',
} as const;
export type ErrorPageType = (typeof ErrorPageType)[keyof typeof ErrorPageType];

/**
 * A type without a drawing must say so with `undefined`, since the `Record` type demands an entry
 * for each one. `ErrorIllustration` then renders nothing, as for ERROR_CHUNK.
 */
const ILLUSTRATIONS: Record<ErrorPageType, ErrorIllustrationType | undefined> = {
  ERROR_CHUNK: undefined,
  ERROR_404: ErrorIllustrationType.DISCONNECT,
  ERROR_500: ErrorIllustrationType.DISCONNECT,
  ERROR_PAYMENT: ErrorIllustrationType.PAYMENT_DECLINED,
};

type Props = {
  type: ErrorPageType;
  title: string;
  description: string;
  buttonText: string;
  onClick: () => void;
  classNameInfo?: string;
  classNameIllustration?: string;
};

/** The layout of every full-page error: what happened, and one action to continue with. */
export function ErrorPage({ type, classNameInfo, classNameIllustration, ...info }: Props) {
  // `info` holds the props that are not taken out above, so a new text prop reaches `ErrorInfo`
  // through the spread. Both parts are fixed to their B2B look here.
  return (
    <ErrorLayout
      info={<ErrorInfo {...info} className={classNameInfo} isProjectB2B />}
      illustration={<ErrorIllustration type={ILLUSTRATIONS[type]} className={classNameIllustration} isB2BProject />}
    />
  );
}
