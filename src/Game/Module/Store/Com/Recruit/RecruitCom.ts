import { UIComponent } from '#core/UI/UIComponent';

/** The store's first section: heroes to recruit. */
export class RecruitCom extends UIComponent {}
