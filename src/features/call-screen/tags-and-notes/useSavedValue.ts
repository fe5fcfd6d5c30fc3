import { useState } from 'react';
import { RequestStatus } from '#core/store/requestStatus.ts';

/**
 * Holds the last saved value and the status of its save. The status is local, because the one in the store is shared by
 * all calls.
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
