import { UIComponent } from '#core/UI/UIComponent';

/** A star of a star chart. */
export class ZhenFaStarItemCom extends UIComponent {}
