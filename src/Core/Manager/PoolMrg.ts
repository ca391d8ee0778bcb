import { Logger } from '../Base/Logger';
import { Pool, type Pooled } from '../Base/Pool';

/** Pools by key. Whoever takes an object out has to reset it. */
export class PoolMrg {
  /** A key that was cleared stays, without a pool, until everything is cleared. */
  private static readonly pools = new Map<string, Pool | null>();

  static get<T extends Pooled>(key: string): T | null {
    return (PoolMrg.pools.get(key)?.get() as T | null | undefined) ?? null;
  }

  static put(key: string, object: Pooled): void {
    let pool = PoolMrg.pools.get(key);
    if (!pool) PoolMrg.pools.set(key, (pool = new Pool()));
    pool.put(object);
  }

  static clearByKey(key: string): void {
    const pool = PoolMrg.pools.get(key);
    if (!pool) return;
    PoolMrg.pools.set(key, null);
    pool.destroy();
  }

  static clearPool(): void {
    const pools = [...PoolMrg.pools];
    PoolMrg.pools.clear();
    for (const [key, pool] of pools) {
      if (pool) pool.destroy();
      else Logger.log(`=>> 对象池不存在：${key}`);
    }
  }
}
