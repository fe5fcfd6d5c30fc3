import { useEffect, useEffectEvent, useState } from 'react';
import type { MfaSentCode } from '#core/session/codeTiming.ts';

/**
 * The one-time code that a dialog has had sent by e-mail. Each opening sends one, unless the last is still good. Keep it
 * above the `Modal`, which unmounts its content when it closes. A failed sending keeps the times of the code before it.
 */
export function useSentCode(isOpen: boolean, send: (isFirst: boolean) => Promise<{ data?: MfaSentCode }>) {
  const [sentCode, setSentCode] = useState<MfaSentCode>();
  const [isSending, setIsSending] = useState(false);

  async function sendCode(isFirst: boolean) {
    setIsSending(true);
    const { data } = await send(isFirst);
    if (data) setSentCode(data);
    setIsSending(false);
  }

  const onOpen = useEffectEvent(() => {
    if (!isSending && Date.now() >= (sentCode?.expiresAt ?? 0)) void sendCode(!sentCode);
  });
  useEffect(() => {
    if (isOpen) onOpen();
  }, [isOpen]);

  return {
    isWaiting: isSending && !sentCode,
    resendProps: { canResendAt: sentCode?.canResendAt ?? 0, isLoading: isSending, onClick: () => void sendCode(false) },
    /** To be called once the code has been used. */
    forget: () => setSentCode(undefined),
  };
}

export type SentCode = ReturnType<typeof useSentCode>;
