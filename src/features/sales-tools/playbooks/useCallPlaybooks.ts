import { useFetchPlaybooksQuery } from '#core/playbooks/api.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';

/** The playbooks that a call can offer. They are asked for only on the Max plan, and only once they are needed. */
export function useCallPlaybooks(isNeeded: boolean) {
  const { isMaxPlan } = useUserCapabilities();
  const { currentData = [], isLoading } = useFetchPlaybooksQuery(undefined, { skip: !isMaxPlan || !isNeeded });
  return { playbooks: currentData, isLoading };
}

export const useHasPlaybooks = (isCallOngoing: boolean) => useCallPlaybooks(isCallOngoing).playbooks.length > 0;
