import type { FeatureId } from '#game/Config/Ids/FeatureId';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import type { Person } from './Person';

export type Deed = () => unknown;
/** Something that a player does whenever possible. Returns the next action, or null if there is none. */
export type Habit = (person: Person) => Deed | null;

type Find<T> = (person: Person) => T | false | null | undefined;

/** A habit that begins when a feature opens: finds something there, and does something with it. */
export function habit<T>(feature: FeatureId, find: Find<T>, use: (found: T) => unknown): Habit {
  return person => {
    const found = ActionOpenMrg.ins.isOpen(feature) && find(person);
    return found ? () => use(found) : null;
  };
}

/** The same for actions that cost a video. */
export function videoHabit<T>(feature: FeatureId, find: Find<T>, use: (found: T) => unknown): Habit {
  const next = habit(feature, find, use);
  return person => {
    const deed = next(person);
    return deed && person.forVideo(deed);
  };
}
