type OtpState = { value: string; caret: number };

const removeAt = (value: string, index: number) => value.slice(0, index) + value.slice(index + 1);

/** The digits of a text that was pasted or filled in, at most as many as there are boxes. */
export const toOtpValue = (text: string, count: number) => text.replace(/\D/g, '').slice(0, count);

/** Gives the code and the caret after a key, or `undefined` for a key that is left to the browser. */
export function pressOtpKey({ value, caret }: OtpState, key: string, count: number): OtpState | undefined {
  const isOnDigit = caret < value.length;
  switch (key) {
    case 'ArrowLeft':
      return { value, caret: Math.max(0, caret - 1) };
    case 'ArrowRight':
      return { value, caret: Math.min(value.length, caret + 1) };
    case 'Delete':
      return { value: removeAt(value, caret), caret };
    case 'Backspace':
      if (isOnDigit || caret === 0) return { value: removeAt(value, caret), caret };
      return { value: removeAt(value, caret - 1), caret: caret - 1 };
  }
  if (!/^\d$/.test(key)) return undefined;
  if (!isOnDigit && value.length >= count) return { value, caret };
  return { value: value.slice(0, caret) + key + value.slice(caret + 1), caret: caret + 1 };
}
