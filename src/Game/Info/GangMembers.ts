import { GangJob, type GangMember } from '../Protocol/Gang';

/** The members of the player's guild in the chosen order, and the officers among them. */
export class GangMembers {
  /** Null until the server has sent them. */
  list: GangMember[] | null = null;
  /** 1 puts the player first, then members who are online, then higher offices; -1 is the exact reverse. */
  sort: 1 | -1 = 1;

  chairman: GangMember | null = null;
  viceChairman: GangMember[] = [];
  /** The player's own entry; the player's rights follow from it. */
  own: GangMember | null = null;

  forget(): void {
    Object.assign(this, { list: null, chairman: null, viceChairman: [], own: null });
  }

  /** Sorts the list and finds the officers in it. If it lacks the chairman or the player, the known entry stays. */
  arrange(playerId: number): void {
    const { list } = this;
    if (!list) return;
    list.sort((a, b) => this.sort * compare(a, b, playerId));
    this.own = list.find(({ rid }) => rid === playerId) ?? this.own;
    this.chairman = list.find(({ job }) => job === GangJob.Chairman) ?? this.chairman;
    this.viceChairman = list.filter(({ job }) => job === GangJob.ViceChairman);
  }
}

function compare(a: GangMember, b: GangMember, playerId: number): number {
  return (
    Number(b.rid === playerId) - Number(a.rid === playerId) ||
    Number(Boolean(b.on)) - Number(Boolean(a.on)) ||
    b.job - a.job
  );
}
