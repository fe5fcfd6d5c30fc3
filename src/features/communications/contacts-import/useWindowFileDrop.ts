import { useEffect, useEffectEvent, useRef, useState } from 'react';

const DRAG_EVENTS = ['dragenter', 'dragleave', 'dragover', 'drop'] as const;

/**
 * Takes the first file that is dropped anywhere in the window, and tells whether something is being dragged over it.
 * Even while it is disabled, it keeps the window from opening a dropped file.
 */
export function useWindowFileDrop(onDrop: (file: File) => void, isDisabled: boolean): boolean {
  const [isDragging, setIsDragging] = useState(false);
  // A drag enters the next element before it leaves the last one.
  const enteredCount = useRef(0);

  const onDragEvent = useEffectEvent((event: DragEvent) => {
    event.preventDefault();
    if (isDisabled || event.type === 'dragover') return;
    if (event.type === 'drop') enteredCount.current = 0;
    else enteredCount.current = Math.max(0, enteredCount.current + (event.type === 'dragenter' ? 1 : -1));
    setIsDragging(enteredCount.current > 0);

    const file = event.dataTransfer?.files[0];
    if (event.type === 'drop' && file) onDrop(file);
  });

  useEffect(() => {
    const listening = new AbortController();
    for (const type of DRAG_EVENTS)
      window.addEventListener(type, (event) => onDragEvent(event), { signal: listening.signal });
    return () => listening.abort();
  }, []);

  return isDragging;
}
