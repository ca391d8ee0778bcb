import { UIComponent } from '#core/UI/UIComponent';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { StoreMrg } from '../../../Manager/StoreMrg';
import { ChapterGiftCom } from './ChapterGiftCom';
import { StoreType1Com } from './Goods/StoreType1Com';
import { StoreType3Com } from './Goods/StoreType3Com';
import { StoreType4Com } from './Goods/StoreType4Com';
import { RecruitCom } from './Recruit/RecruitCom';
import { SectionsCom } from './SectionsCom';

const CONTENT = 'scrollView/view/content';

/** The store's first page, from heroes down to diamonds. */
export class StoreGeneralPanel extends UIComponent {
  private readonly recruit = this.addCom(RecruitCom.create(this.node(`${CONTENT}/recruit`)));
  private readonly chapter = this.addCom(ChapterGiftCom.create(this.node(`${CONTENT}/chapter`)));
  private readonly day = this.addCom(StoreType1Com.create(this.node(`${CONTENT}/type1`)));
  private readonly gold = this.addCom(StoreType3Com.create(this.node(`${CONTENT}/type3`)));
  private readonly diamond = this.addCom(StoreType4Com.create(this.node(`${CONTENT}/type4`)));
  private readonly page = this.addCom(SectionsCom.create(this.node('scrollView')));

  protected override onInit(): void {
    // The sections have already handled this event and filled their shelves.
    this.follow(StoreMrg.ins, MrgEvent.StoreChange, this.arrange);
  }

  protected override onShow(): void {
    this.arrange();
  }

  private arrange(): void {
    this.page.arrange();
  }

  scrollToTop(): void {
    this.scrollToRecruit();
  }

  scrollToRecruit(): void {
    this.page.scrollTo(this.recruit.view);
  }

  scrollToChapter(): void {
    this.page.scrollTo(this.chapter.view);
  }

  scrollToDay(): void {
    this.page.scrollTo(this.day.view);
  }

  scrollToGold(): void {
    this.page.scrollTo(this.gold.view);
  }

  scrollToDiamond(): void {
    this.scrollToBottom();
  }

  scrollToBottom(): void {
    this.page.scrollTo(this.diamond.view);
  }
}
