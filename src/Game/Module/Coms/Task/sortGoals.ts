import { type GoalInfo, GoalState } from '../../../Info/GoalInfo';

/** What can be claimed comes first, what is over last. */
const ORDER = [GoalState.Complete, GoalState.Accept, GoalState.Finish];

/** Brings goals into the order of their lists: among equals by their ids, upwards or downwards. */
export function sortGoals<Goal extends GoalInfo<any>>(goals: readonly Goal[], way: 1 | -1): Goal[] {
  const place = ({ status }: Goal) => ORDER.indexOf(status);
  return [...goals].sort((a, b) => place(a) - place(b) || way * (a.id - b.id));
}
