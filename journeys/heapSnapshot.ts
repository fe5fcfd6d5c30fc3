import type { Page } from 'playwright-core';

type HeapSnapshot = {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]]; edge_types: [string[]] } };
  nodes: number[];
  /** Three numbers for each edge: its type, its name or index, and the offset of the node that it leads to. */
  edges: number[];
  strings: string[];
};

/** A value in a `WeakMap` has two edges with this in their name, from the key and from the map, and needs both to live. */
const WEAK_MAP_PAIR = /part of key .*/s;

/** The program has no say over the last match of a regular expression, nor over the objects that Playwright holds. */
const FOREIGN_EDGE = /^regexp_last_match_info$|DevTools console$/;

async function readSnapshot(page: Page): Promise<HeapSnapshot> {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.takeHeapSnapshot');
  await session.detach();
  return JSON.parse(chunks.join(''));
}

/**
 * Collects the page's garbage and records what is left. Gives a search for the strings that contain one of some texts,
 * which describes each by the chain of its retainers.
 */
export async function takeHeapSnapshot(page: Page): Promise<(texts: string[]) => string[]> {
  const { snapshot, nodes, edges, strings } = await readSnapshot(page);
  const {
    node_fields: fields,
    node_types: [nodeTypes],
    edge_types: [edgeTypes],
  } = snapshot.meta;
  const read = (node: number, field: string) => nodes[node + fields.indexOf(field)] ?? 0;
  const getName = (node: number) => strings[read(node, 'name')] ?? '';

  const firstEdges = new Map<number, number>();
  for (let node = 0, edge = 0; node < nodes.length; node += fields.length) {
    firstEdges.set(node, edge);
    edge += 3 * read(node, 'edge_count');
  }

  const retainers = new Map<number, { node: number; edgeName: string } | undefined>([[0, undefined]]);
  const halfReachedPairs = new Set<string>();
  for (const node of retainers.keys()) {
    for (let index = 0; index < read(node, 'edge_count'); index++) {
      const edge = (firstEdges.get(node) ?? 0) + 3 * index;
      const [typeIndex = 0, nameIndex = 0, target = 0] = edges.slice(edge, edge + 3);
      const type = edgeTypes[typeIndex];
      if (type === 'weak' || retainers.has(target)) continue;
      const edgeName = type === 'element' || type === 'hidden' ? '' : (strings[nameIndex] ?? '');
      if (FOREIGN_EDGE.test(edgeName)) continue;
      const pair = WEAK_MAP_PAIR.exec(edgeName)?.[0];
      if (pair && !halfReachedPairs.has(pair)) halfReachedPairs.add(pair);
      else retainers.set(target, { node, edgeName: pair ? 'weak map' : edgeName });
    }
  }

  function describe(node: number): string {
    const retainer = retainers.get(node);
    return retainer ? `${describe(retainer.node)} -${retainer.edgeName}→ ${getName(node).slice(0, 60)}` : '';
  }
  const liveStrings = [...retainers.keys()].filter((node) => nodeTypes[read(node, 'type')] === 'string');
  return (texts) => liveStrings.filter((node) => texts.some((text) => getName(node).includes(text))).map(describe);
}
