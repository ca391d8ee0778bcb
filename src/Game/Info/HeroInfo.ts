import { say } from '#core/Utils/say';
import { HeroCfg } from '../Config/HeroCfg';
import type { FashionData } from '../Config/Item/FashionData';
import type { HeroData } from '../Config/Item/HeroData';
import { BattleInfo } from './BattleInfo';

/** Also the name of his picture. */
const NAME = '国王';
const GRID = [
  [1, 1],
  [1, 1],
] as const;

/** The king in a battle, at a level and in a skin. */
export class HeroInfo extends BattleInfo<HeroData> {
  readonly grid = GRID;
  readonly battleLevel = 1;

  constructor(
    level: number,
    readonly skin: FashionData,
  ) {
    super(HeroCfg.ins.getData(level));
  }

  override get name(): string {
    return say(NAME);
  }

  override get image(): string {
    return NAME;
  }

  override get level(): number {
    return this.id;
  }

  override get type(): number {
    return 1;
  }

  override get model(): string {
    return this.skin.model;
  }
}
