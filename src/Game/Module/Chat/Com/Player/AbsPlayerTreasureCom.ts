import { LangCfg } from '#core/Config/LangCfg';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import type { RoleProfile } from '../../../../Protocol/Role';
import { PlayerInfoCom } from './PlayerInfoCom';

interface TreasureRow {
  readonly name: string;
  readonly langNameId?: number;
  readonly level: number;
}

/** The king's treasures of one kind, one at a time. */
export abstract class AbsPlayerTreasureCom<Entry> extends PlayerInfoCom {
  private index = 0;

  protected abstract listOf(profile: RoleProfile): readonly Entry[];
  /** Shows its picture, none without an entry, and gives its row. */
  protected abstract showPicture(entry: Entry | undefined): TreasureRow | null;

  protected override onInit(): void {
    this.onClick('btnLeft', this.onTouchLeftHandler);
    this.onClick('btnRight', this.onTouchRightHandler);
  }

  override setData(profile: RoleProfile): void {
    this.index = 0;
    super.setData(profile);
  }

  protected refresh(profile: RoleProfile): void {
    const list = this.listOf(profile);
    const row = this.showPicture(list[this.index]);
    this.node('btnLeft').active = this.index > 0;
    this.node('btnRight').active = this.index < list.length - 1;
    this.part(Label, 'txtLevel').text = row ? titleOf(row) : '';
  }

  private onTouchLeftHandler(): void {
    this.index--;
    this.refresh(this.data!);
  }

  private onTouchRightHandler(): void {
    this.index++;
    this.refresh(this.data!);
  }
}

/** What the king does not own yet has no level. */
function titleOf({ name, langNameId = 0, level }: TreasureRow): string {
  const title = LangCfg.ins.getConfContent(langNameId, name);
  return level > 0 ? say('{name} {n}级', { name: title, n: level }) : title;
}
