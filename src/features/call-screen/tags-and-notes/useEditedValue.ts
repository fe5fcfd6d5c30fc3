import { useState } from 'react';
import { RequestStatus } from '#core/store/requestStatus.ts';

type Options<Value> = {
  /** It can change at any time, as the user can also save it elsewhere. */
  savedValue: Value;
  /** Gives what was entered earlier and not saved. */
  getDraft: () => Value | undefined;
  hasChanged: (value: Value, savedValue: Value) => boolean;
};

/**
 * A saved value while the user edits it. Until it is changed here, it follows what is saved elsewhere. The status is
 * local, because the one in the store is shared by all calls.
 */
export function useEditedValue<Value>({ savedValue, getDraft, hasChanged }: Options<Value>) {
  const [enteredValue, setEnteredValue] = useState(getDraft);
  const [status, setStatus] = useState<RequestStatus>(RequestStatus.IDLE);
  const [lastSavedValue, setLastSavedValue] = useState(savedValue);
  const value = enteredValue ?? savedValue;

  if (savedValue !== lastSavedValue) {
    setLastSavedValue(savedValue);
    // After a save of our own, what was entered meanwhile stays, even if it is the value from before.
    if (status !== RequestStatus.LOADING && !hasChanged(value, lastSavedValue)) setEnteredValue(undefined);
  }

  const save = async (send: () => Promise<boolean>): Promise<boolean> => {
    setStatus(RequestStatus.LOADING);
    let isSaved = false;
    try {
      isSaved = await send();
      return isSaved;
    } finally {
      setStatus(isSaved ? RequestStatus.SUCCEEDED : RequestStatus.FAILED);
    }
  };

  return { value, isChanged: hasChanged(value, savedValue), setValue: setEnteredValue, status, setStatus, save };
}
