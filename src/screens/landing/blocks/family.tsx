import { use, type ComponentType, type ReactNode } from 'react';
import { idle } from '@/core/utils/idle';
import type { BlockProps } from './block';

const preloads: (() => void)[] = [];

/**
 * Blocks whose code is in one chunk. `draw` gets the chunk's exports. A block that is drawn before
 * the chunk has loaded keeps its place and waits. Few pages open with `rare` blocks, so their code
 * lets everything else go first.
 */
export function family<M>(load: () => Promise<M>, { rare = false } = {}) {
  let chunk: Promise<M> | undefined;
  let failed = false;
  const fetchOnce = () => (chunk ??= readable(load(), () => (failed = true)));
  const preload = () => {
    // After a failure the chunk is asked for again when the next page opens, not with each render.
    if (failed) chunk = undefined;
    failed = false;
    void fetchOnce();
  };
  preloads.push(rare ? () => void idle().then(preload) : preload);
  return <P extends object = BlockProps>(
    draw: (blocks: M, props: P) => ReactNode,
  ): ComponentType<P> =>
    function FamilyBlock(props) {
      return draw(use(fetchOnce()), props);
    };
}

/** Loads the code of the blocks while the page's data is on its way. */
export function preloadBlocks(): void {
  for (const preload of preloads) preload();
}

/** React's `use` reads a promise at once if it is marked as fulfilled, and waits otherwise. */
function readable<M>(chunk: Promise<M>, onFailure: () => void): Promise<M> {
  chunk.then((value) => Object.assign(chunk, { status: 'fulfilled', value }), onFailure);
  return chunk;
}
