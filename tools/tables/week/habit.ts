import type { FeatureId } from '#game/Config/Ids/FeatureId';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import type { Person } from './Person';

export type Deed = () => unknown;
/** What somebody does whenever he can: gives the next deed as long as there is one. */
export type Habit = (person: Person) => Deed | null;

type Find<T> = (person: Person) => T | false | null | undefined;

/** Once a feature is open: looks for something there, and does something with it. */
export function habit<T>(feature: FeatureId, find: Find<T>, use: (found: T) => unknown): Habit {
  return person => {
    const found = ActionOpenMrg.ins.isOpen(feature) && find(person);
    return found ? () => use(found) : null;
  };
}

/** The same, but a video comes before it. */
export function videoHabit<T>(feature: FeatureId, find: Find<T>, use: (found: T) => unknown): Habit {
  const next = habit(feature, find, use);
  return person => {
    const deed = next(person);
    return deed && person.forVideo(deed);
  };
}
