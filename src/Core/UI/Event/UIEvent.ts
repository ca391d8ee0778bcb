import type { SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { UIComponent } from '../UIComponent';
import type { AnyPanel } from '../UIPanel';

/** Events of panels and widgets. `Show` and `Close` are also raised on the global bus, with the panel. */
export const UIEvent = {
  Show: 'UIEvent_Show',
  Close: 'UIEvent_Close',
  /** A sequence has finished. */
  Complete: 'UIEvent_Complete',
  /** Emitted by tabs, list items and choices, with the widget or the chosen record. */
  Selected: 'UIEvent_Selected',
  /** Emitted by lists of cards or pets, with the touched cell. */
  TouchItem: 'UIEvent_TouchItem',
  /** Emitted by switches, combo boxes, tabs, counters and prices, with the new value if there is one. */
  Changed: 'UIEvent_Changed',
  DataChanged: 'UIEvent_DataChanged',
  Click: 'UIEvent_Click',
  /** A widget asks its owner to leave the page. */
  Leave: 'UIEvent_Leave',
  /** An invitation asks to be removed, with itself. */
  RemoveItem: 'UIEvent_RemoveItem',
} as const;

declare module '../../Base/AbsObject' {
  interface ObjectEvents {
    /** The type depends on the widget: listeners declare it. */
    [UIEvent.Selected]: [chosen: unknown];
    [UIEvent.Changed]: [value?: unknown];
    [UIEvent.DataChanged]: [widget: UIComponent];
    [UIEvent.TouchItem]: [cell: UIComponent];
    [UIEvent.Click]: [widget: UIComponent];
    [UIEvent.RemoveItem]: [widget: UIComponent];

    /** Widgets forward the touches of their view, with themselves as the first argument. */
    [TouchType.Start]: [widget: UIComponent, touch: SceneTouch];
    [TouchType.Move]: [widget: UIComponent, touch: SceneTouch];
    [TouchType.End]: [widget: UIComponent, touch: SceneTouch];
    [TouchType.Cancel]: [widget: UIComponent, touch: SceneTouch];
  }
}

declare module '../../Base/GlobalEventMrg' {
  interface GlobalEvents {
    [UIEvent.Show]: [panel: AnyPanel];
    /** Without a panel when several were closed at once. */
    [UIEvent.Close]: [] | [panel: AnyPanel];
  }
}
