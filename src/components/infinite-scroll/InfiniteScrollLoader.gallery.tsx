/*
 * Shows the loader in a small scrolling box, with a made-up list in place of a server. The list
 * starts empty, so the loader is in view and asks for the first page by itself.
 */
import { useState } from 'react';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { InfiniteScrollLoader } from './InfiniteScrollLoader.tsx';

const PAGE_SIZE = 4;
const LOAD_MS = 500;
/**
 * With pages of 4, the tenth load reaches this count and the loader goes away.
 */
const LAST_CALL = 40;

function InfiniteScrollGallery() {
  const [count, setCount] = useState(0);
  const [isLoading, setIsLoading] = useState(false);

  const loadMore = () => {
    setIsLoading(true);
    setTimeout(() => {
      // The count is the one from when the load began. It is still right, as the loader asks for
      // nothing while isLoading is set.
      setCount(count + PAGE_SIZE);
      setIsLoading(false);
    }, LOAD_MS);
  };

  return (
    <div style={{ width: 320, height: 220, overflow: 'auto' }}>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list only grows.
        <div key={index} style={{ padding: 10 }}>
          Call {index + 1}
        </div>
      ))}
      {count < LAST_CALL && (
        <InfiniteScrollLoader
          loadMore={loadMore}
          isLoading={isLoading}
          hasFailed={false}
          loader={<Loading size="medium" />}
        />
      )}
    </div>
  );
}

export default { title: 'InfiniteScrollLoader', render: InfiniteScrollGallery } satisfies GallerySection;
