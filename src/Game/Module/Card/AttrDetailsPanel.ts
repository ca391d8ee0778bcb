import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { CardCfg } from '../../Config/CardCfg';
import { CardInfo } from '../../Info/CardInfo';
import { AttributeContainer } from '../Coms/Attribute/AttributeContainer';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    AttrDetailsPanel: AttrDetailsPanel;
  }
}

/** Height of the window without the list. */
const FRAME = 145;

/** All attributes of a card, also after its next level, or of any record that has some. */
export class AttrDetailsPanel extends UIPopupPanel<object> {
  static override readonly RES = new UIViewRes('AttrDetailsView', 'Card', UILayer.TopLayer);

  private readonly attrs = this.addCom(AttributeContainer.create(this.node('root/attrs')));

  static {
    ClassUtils.register('AttrDetailsPanel', this);
  }

  protected override onShow(): void {
    const record = this.getData()!;
    this.attrs.clear();
    if (record instanceof CardInfo) {
      this.attrs.setData(record.data, CardCfg.ins.getDataByLevel(record.cardId, record.level + 1));
    } else {
      this.attrs.setData(record);
    }
    ComUtils.allLayoutUpdate(this.attrs.view);
    this.node('root').height = this.attrs.view.height + FRAME;
  }
}
