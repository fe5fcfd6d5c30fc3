import { useState } from 'react';
import { RequestStatus } from '#core/store/requestStatus.ts';

/**
 * What was saved last, and how far its saving is. Each screen knows only of its own saves: the status in the store
 * changes with those of every call.
 */
export function useSavedValue<Value>(initialValue: Value) {
  const [savedValue, setSavedValue] = useState(initialValue);
  const [status, setStatus] = useState<RequestStatus>(RequestStatus.IDLE);

  const save = async (value: Value, send: () => Promise<boolean>): Promise<boolean> => {
    setStatus(RequestStatus.LOADING);
    let isSaved = false;
    try {
      isSaved = await send();
      if (isSaved) setSavedValue(value);
      return isSaved;
    } finally {
      setStatus(isSaved ? RequestStatus.SUCCEEDED : RequestStatus.FAILED);
    }
  };

  return { savedValue, status, setStatus, save };
}
