let flag = false;

/** Logs are sent only while the service's flag asks for them. */
export const areLogsEnabled = () => flag;

export async function loadLogsFlag(address: string): Promise<void> {
  if (!address) return;
  try {
    const answer: unknown = await (await fetch(address)).json();
    flag =
      typeof answer === 'object' && answer !== null && 'areLogsEnabled' in answer && answer.areLogsEnabled === true;
  } catch {
    flag = false;
  }
}
