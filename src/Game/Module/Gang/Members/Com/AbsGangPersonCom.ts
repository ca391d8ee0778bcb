import { say } from '#core/Utils/say';
import { AbsPersonCom, type Person } from '../../../Coms/Person/AbsPersonCom';

/** Somebody who is in the guild, or would like to be. Here everybody is known without a server. */
export abstract class AbsGangPersonCom<Data extends Person> extends AbsPersonCom<Data> {
  protected override nameOf({ name }: Data): string {
    return name;
  }

  protected override absenceOf(): string {
    return say('离线');
  }
}
