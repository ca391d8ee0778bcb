import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AbsObject } from '#core/Base/AbsObject';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { Rows } from '#core/UI/Rows';
import { UIComponent } from '#core/UI/UIComponent';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Node } from '#engine/Scene/Node';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { openScreen, tap } from '#kit/screen';

/** The calls to the panels and widgets of the tests, in order. */
let log: string[] = [];

class Told extends UIComponent {
  // Set by an initialiser: the hooks must find it.
  protected readonly marks: string[] = ['mark'];

  protected override onInit(): void {
    log.push(`${this.view.name} init ${this.marks.length}`);
  }
  protected override onLang(): void {
    log.push(`${this.view.name} lang`);
  }
  protected override onShow(): void {
    log.push(`${this.view.name} show`);
  }
  protected override onClose(): void {
    log.push(`${this.view.name} close`);
  }
}

class PanelA extends UIPanel<string> {
  static override readonly RES = new UIViewRes('AlertView', 'Tips', UILayer.PopLayer);
  static {
    ClassUtils.register('PanelA', this);
  }
  protected override onInit(): void {
    log.push('A init');
  }
  protected override onDataChanged(data: string | null): void {
    log.push(`A data ${data} after ${this.getData()}`);
  }
  protected override onShow(): void {
    log.push('A show');
  }
  protected override onClose(): void {
    log.push('A close');
  }
  fight(info: unknown): void {
    log.push(`A fight ${JSON.stringify(info)}`);
  }
}

class PanelB extends UIPanel {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.PopLayer);
  static {
    ClassUtils.register('PanelB', this);
  }
  protected override onShow(): void {
    log.push('B show');
  }
}

class Lost extends UIPanel {
  static override readonly RES = new UIViewRes('NoSuchView', 'Tips', UILayer.PopLayer);
  static {
    ClassUtils.register('Lost', this);
  }
}

/** Not shown by other tests, so that its view has not been loaded yet. */
class Late extends UIPanel<string> {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.PopLayer);
  static {
    ClassUtils.register('Late', this);
  }
}

class Popup extends UIPopupPanel {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.TopLayer);
  static {
    ClassUtils.register('Popup', this);
  }
}

class Broken extends UIPanel<string> {
  static override readonly RES = new UIViewRes('RuleTipsView', 'Tips', UILayer.TopLayer1);
  /** The hook that fails. */
  static fault = '';
  static {
    ClassUtils.register('Broken', this);
  }
  protected override onInit(): void {
    this.addCom(BrokenCell.create(new Node('cell')));
  }
  protected override onDataChanged(): void {
    fail('data');
  }
  protected override onShow(): void {
    fail('show');
  }
  protected override onClose(): void {
    fail('close');
  }
}

class BrokenCell extends UIComponent {
  protected override onShow(): void {
    fail('cell');
  }
}

function fail(hook: string): void {
  if (Broken.fault === hook) throw new Error(`broken ${hook}`);
}

const { game, root } = openScreen();

beforeEach(() => {
  UIMrg.closeAll();
  log = [];
});

test('two shows of an unloaded panel in one frame give one panel with the first data', () => {
  const shown: unknown[] = [];
  GlobalEventMrg.on(UIEvent.Show, panel => shown.push(panel), shown);
  UIMrg.show(PanelA, 'first');
  UIMrg.show(PanelA, 'second');
  expect(log).toEqual([]);
  game.step(3);
  expect(log).toEqual(['A init', 'A data first after null', 'A show']);
  expect(shown).toEqual([UIMrg.getPanel(PanelA)]);
  GlobalEventMrg.targetOff(shown);
});

test('a panel that is closed before it is loaded does not appear any more', () => {
  for (const close of [() => UIMrg.close(Late), () => UIMrg.closeAll()]) {
    UIMrg.show(Late, 'first');
    close();
    game.step(3);
    expect([UIMrg.checkExist(Late), UIMrg.isShowPanel(Late)]).toEqual([false, false]);
  }
  UIMrg.show(Late, 'first');
  UIMrg.close(Late);
  UIMrg.show(Late, 'second');
  game.step(3);
  expect(UIMrg.getPanel(Late)!.getData()).toBe('second');
});

test('a panel closes the one on its layer before it hears of its data', () => {
  UIMrg.show(PanelB);
  game.step(3);
  UIMrg.show(PanelA, 'x');
  game.step(3);
  log = [];
  UIMrg.show(PanelB);
  expect(log).toEqual(['A close', 'B show']);
  expect(UIMrg.getPanel(PanelA)!.view.parent).toBeNull();
  UIMrg.show('PanelA' as PanelName, 'y' as never);
  UIMrg.show(PanelA, 'z');
  expect(log.slice(2)).toEqual(['A data y after x', 'A show', 'A data z after y']);
  expect(UIMrg.havePanelByLayer([UILayer.PopLayer])).toBe(true);
});

test('a method is called with nothing, with the argument, or with the list of several', () => {
  UIMrg.show(PanelA, 'x');
  game.step(3);
  log = [];
  UIMrg.call(PanelA, 'fight', { id: 1 });
  UIMrg.call('PanelA' as PanelName, 'fight' as never, 1, 2);
  UIMrg.call(PanelA, 'missing' as never);
  expect(log).toEqual(['A fight {"id":1}', 'A fight [1,2]']);
});

test('a name without a panel shows nothing, and the log says so', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  UIMrg.show('Unwritten' as PanelName);
  expect(warn.mock.calls).toEqual([['there is no panel "Unwritten"']]);
  warn.mockRestore();
});

test('a view that cannot be loaded shows nothing and is reported once', () => {
  UIMrg.show(Lost);
  UIMrg.show(Lost);
  game.step(5);
  expect(UIMrg.checkExist(Lost)).toBe(false);
  expect(game.takeErrors()).toHaveLength(1);
});

test.each(['data', 'show', 'cell', 'close'])(
  'a panel with an error in "%s" opens, and closes as ever',
  hook => {
    Broken.fault = hook;
    UIMrg.show(Broken, 'data');
    game.step(3);
    const panel = UIMrg.getPanel(Broken)!;
    expect([panel.isShow, panel.getData(), panel.coms[0].isShow]).toEqual([true, 'data', true]);
    UIMrg.close(Broken);
    expect([panel.isShow, panel.view.parent, game.takeErrors()]).toEqual([false, null, [`broken ${hook}`]]);
  },
);

test('a popup closes by a touch outside its content only', () => {
  UIMrg.show(Popup);
  game.step(3);
  const panel = UIMrg.getPanel(Popup)!;
  panel.view.setSize(root.width, root.height);
  const content = panel.getNode('root')!;
  content.scale = 1;
  content.setSize(300, 200);
  content.setPosition(0, 0);
  const hot = Told.create(new Node('hot'));
  hot.view.setSize(50, 50);
  panel.addCom(hot);
  hot.view.setPosition(-300, 500);
  panel.addHotRect(hot);

  const staysAfterTap = (x: number, y: number) => {
    tap({ x, y });
    return UIMrg.isShowPanel(Popup);
  };
  expect(staysAfterTap(300, -500), 'it has only just opened').toBe(true);
  game.run(0.3);
  expect(staysAfterTap(0, -50)).toBe(true);
  expect(staysAfterTap(-300, 500)).toBe(true);
  expect(staysAfterTap(300, -500)).toBe(false);
});

describe('a widget', () => {
  const make = (name: string) => Told.create(new Node(name));

  test('has run its hooks, with its own fields in place, when its maker gets it', () => {
    make('a');
    expect(log).toEqual(['a init 1', 'a lang']);
  });

  test('is shown and closed with its parent, once', () => {
    const parent = make('p');
    parent.addCom(make('c'));
    log = [];
    parent.show();
    parent.show();
    parent.addCom(make('d'));
    parent.close();
    parent.close();
    expect(log).toEqual([
      'c show',
      'p show',
      'd init 1',
      'd lang',
      'd show',
      'p close',
      'c close',
      'd close',
    ]);
  });

  test('takes its children, timers and subscriptions with it', () => {
    const parent = make('q1');
    const home = new Node('home');
    home.addChild(parent.view);
    const children = ['q2', 'q3', 'q4'].map(name => parent.addCom(make(name)));
    let calls = 0;
    const count = () => calls++;
    parent.delayCall(0.1, count);
    parent.delayCall(0.1, count);
    children[0].delayCall(0.1, count);
    parent.removeExcessComs(2);
    expect(children.map(child => child.isValid)).toEqual([true, true, false]);
    game.run(0.2);
    expect(calls).toBe(2);

    parent.delayCall(0.1, count);
    const { view } = parent;
    parent.destroy();
    game.run(0.2);
    log = [];
    GlobalEventMrg.emit(GlobalEvent.LangChanged);
    expect(calls).toBe(2);
    expect(log.filter(line => line.startsWith('q'))).toEqual([]);
    expect(children.some(child => child.isValid)).toBe(false);
    expect(home.children).toEqual([]);
    expect(view.isValid).toBe(false);

    const kept = make('r').view;
    const over = Told.create(kept);
    over.setView(null);
    over.destroy();
    expect(kept.isValid).toBe(true);
  });

  test('tells its owner of a touch, itself first', () => {
    const widget = make('w');
    const heard: unknown[] = [];
    widget.on(TouchType.End, (...args) => heard.push(args[0]));
    widget.view.setSize(100, 100);
    root.addChild(widget.view);
    tap(widget.view);
    expect(heard).toEqual([widget]);
    widget.destroy();
  });
});

describe('a panel with a list', () => {
  class Manager extends AbsObject {}

  class Mail extends UIComponent {
    setData(title: string, index: number): void {
      log.push(`${title} at ${index}`);
    }
  }

  class MailBox extends UIComponent {
    readonly manager = new Manager();
    private mails!: Rows<Mail>;

    protected override onInit(): void {
      this.mails = this.rows('content/Mail', Mail, this.onMail);
      this.follow(this.manager, 'changed', this.refresh);
      this.onClick('btnAll', this.refresh);
    }
    refresh(): void {
      log.push('all');
    }
    fill(...titles: string[]): readonly UIComponent[] {
      this.mails.fill(titles);
      return this.mails.items;
    }
    private onMail(mail: Mail): void {
      log.push(`${this.mails.items.indexOf(mail)} tapped`);
    }
  }

  function open(): MailBox {
    const view = new Node('box');
    for (const path of ['content', 'btnAll']) view.addChild(new Node(path));
    view.children[0].addChild(new Node('Mail'));
    root.addChild(view);
    return MailBox.create(view);
  }

  test('keeps a widget for each record, and hears which one is tapped', () => {
    const box = open();
    const [first, second] = box.fill('a', 'b');
    expect(box.fill('c')).toEqual([first]);
    expect([second.isValid, first.view.parent!.children]).toEqual([false, [first.view]]);
    first.view.emit(TouchType.End, { type: TouchType.End } as SceneTouch);
    expect(log).toEqual(['a at 0', 'b at 1', 'c at 0', '0 tapped']);
  });

  test('hears its manager only while it is shown', () => {
    const box = open();
    const tell = () => box.manager.emit('changed');
    tell();
    box.show();
    tell();
    box.close();
    tell();
    box.show();
    box.destroy();
    tell();
    expect(log).toEqual(['all']);
  });
});
