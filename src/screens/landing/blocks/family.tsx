import { use, type ComponentType, type ReactNode } from 'react';
import type { BlockProps } from './block';

const preloads: (() => void)[] = [];

/**
 * Blocks that share a chunk. `draw` gets what the chunk exports; a block that is drawn before the
 * chunk is there waits for it in its own place.
 */
export function family<M>(load: () => Promise<M>) {
  let chunk: Promise<M> | undefined;
  let failed = false;
  const fetchOnce = () => (chunk ??= readable(load(), () => (failed = true)));
  preloads.push(() => {
    // A chunk that failed is asked for again with the next page, not with each redraw.
    if (failed) chunk = undefined;
    failed = false;
    void fetchOnce();
  });
  return <P extends object = BlockProps>(
    draw: (blocks: M, props: P) => ReactNode,
  ): ComponentType<P> =>
    function FamilyBlock(props) {
      return draw(use(fetchOnce()), props);
    };
}

/** Fetches the chunks while the page itself is on its way. */
export function preloadBlocks(): void {
  for (const preload of preloads) preload();
}

/** `use` reads a promise that says it is fulfilled at once; it would wait a turn for any other. */
function readable<M>(chunk: Promise<M>, onFailure: () => void): Promise<M> {
  chunk.then((value) => Object.assign(chunk, { status: 'fulfilled', value }), onFailure);
  return chunk;
}
