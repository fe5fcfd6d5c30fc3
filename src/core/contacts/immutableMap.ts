const SHARD_COUNT = 1024;

type Shard<Value> = ReadonlyMap<string, Value>;

/** Ids and phone numbers differ most at their end. */
const getShardIndex = (key: string) => {
  let hash = 0;
  for (let index = Math.max(0, key.length - 5); index < key.length; index++) {
    hash = (hash * 31 + key.charCodeAt(index)) | 0;
  }
  return hash & (SHARD_COUNT - 1);
};

/**
 * A map whose changed copies share all unchanged parts with it, so one pushed contact costs the same among twenty
 * contacts as among twenty thousand.
 */
export class ImmutableMap<Value> {
  readonly size: number;
  private readonly shards: readonly (Shard<Value> | undefined)[];

  constructor(shards: readonly (Shard<Value> | undefined)[] = Array(SHARD_COUNT).fill(undefined), size = 0) {
    this.shards = shards;
    this.size = size;
  }

  get(key: string): Value | undefined {
    return this.shards[getShardIndex(key)]?.get(key);
  }

  /** A copy with these entries; one without a value is removed. */
  with(changes: Iterable<readonly [key: string, value: Value | undefined]>): ImmutableMap<Value> {
    const shards = [...this.shards];
    const copied = new Map<number, Map<string, Value>>();
    let size = this.size;
    for (const [key, value] of changes) {
      const index = getShardIndex(key);
      const shard = copied.get(index) ?? new Map(this.shards[index]);
      copied.set(index, shard);
      shards[index] = shard;
      size -= shard.size;
      if (value === undefined) shard.delete(key);
      else shard.set(key, value);
      size += shard.size;
    }
    return new ImmutableMap(shards, size);
  }
}
