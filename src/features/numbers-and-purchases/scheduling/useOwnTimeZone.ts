import { useAppSelector } from '#core/store/hooks.ts';
import { selectOwnDevice } from '#core/user/multi-device/selectors.ts';

/** The time zone that the service knows for this device, and so the one in which it saves a schedule. */
export const useOwnTimeZone = () => useAppSelector((state) => selectOwnDevice(state)?.timeZone);
