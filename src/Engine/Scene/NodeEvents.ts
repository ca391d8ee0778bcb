/*
 * Maps each event's key to a labelled tuple, the types and order of the values that go with it;
 * being types throughout, it leaves nothing at run time.
 */
import type { ClipEvent } from '../Motion/ClipPlayer';
import type { SceneTouch, TouchType } from '../Touch/SceneTouch';
import type { EditBox } from '../Widgets/EditBox';
import type { ScrollView } from '../Widgets/ScrollView';
import type { Toggle } from '../Widgets/Toggle';
import type { Node, NodeEvent } from './Node';

/** What the events on nodes carry. */
export interface NodeEvents {
  [NodeEvent.ChildAdded]: [child: Node];
  [NodeEvent.ChildRemoved]: [child: Node];
  [NodeEvent.ActiveChanged]: [active: boolean];

  [TouchType.Start]: [touch: SceneTouch];
  [TouchType.Move]: [touch: SceneTouch];
  [TouchType.End]: [touch: SceneTouch];
  [TouchType.Cancel]: [touch: SceneTouch];

  /**
   * Carries the widget itself, not its new state, so one handler can serve several widgets.
   */
  [Toggle.Changed]: [toggle: Toggle];
  [EditBox.Began]: [box: EditBox];
  [EditBox.TextChanged]: [box: EditBox];
  [EditBox.Return]: [box: EditBox];
  [EditBox.Ended]: [box: EditBox];
  [ScrollView.Scrolling]: [view: ScrollView];
  [ScrollView.Ended]: [view: ScrollView];

  [ClipEvent.Finished]: [clip: string];
  /**
   * Order matters: both are strings, so the compiler would not notice them swapped.
   */
  [ClipEvent.Marked]: [clip: string, mark: string];
}
