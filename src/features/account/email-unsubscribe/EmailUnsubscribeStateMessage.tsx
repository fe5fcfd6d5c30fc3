/*
 * Draws the result of an unsubscribe attempt as a sign-in card: isSuccess picks a check or a cross
 * for the letter, and the caller passes title and description as text that is ready to show.
 */
import { CheckGlyph, CrossGlyph } from '#components/illustrations/Drawing.tsx';
import { Letter } from '../password-recovery/Letter.tsx';
import { LoginHeader } from '../sign-in/LoginHeader.tsx';
import { SignInCard } from '../sign-in/SignInCard.tsx';

type Props = { title: string; description: string; isSuccess: boolean };

export const EmailUnsubscribeStateMessage = ({ title, description, isSuccess }: Props) => (
  <SignInCard illustration={<Letter glyph={isSuccess ? <CheckGlyph /> : <CrossGlyph />} />}>
    <LoginHeader>
      <LoginHeader.Title>{title}</LoginHeader.Title>
      <LoginHeader.Description>{description}</LoginHeader.Description>
    </LoginHeader>
  </SignInCard>
);
