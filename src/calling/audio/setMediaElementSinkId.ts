type SinkChoice = { element: HTMLMediaElement; sinkId: string; onError: (error: unknown) => void };

/** Plays the element on the given device; a browser that cannot choose keeps to the device of the system. */
export async function setMediaElementSinkId({ element, sinkId, onError }: SinkChoice): Promise<void> {
  if (!('setSinkId' in element)) return;
  try {
    await element.setSinkId(sinkId === 'default' ? '' : sinkId);
  } catch (error) {
    onError(error);
  }
}
