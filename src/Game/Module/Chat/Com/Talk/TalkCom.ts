import { UIComponent } from '#core/UI/UIComponent';
import { type Node, NodeEvent } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import type { ChatMessage } from '../../../../Protocol/Chat';
import { ChatMsgItemCom } from './ChatMsgItemCom';

/** The two looks of a bubble: what others say, and what the player does. */
export interface Bubbles {
  others: Node;
  own: Node;
}

/** A message in its place, from the upper edge of all. */
interface Line {
  message: ChatMessage;
  top: number;
  bottom: number;
}

const GAP = 12;
/** Bubbles are there before they come into sight. */
const AHEAD = 200;
/** Seconds from a new message to the scroll to it, and of the scroll. */
export const SCROLL = { delay: 0.05, time: 0.1 } as const;

/**
 * All that was said in a talk, the newest last. However much that is, it has bubbles only for what is in sight; those that
 * leave it come back with other words.
 */
export class TalkCom extends UIComponent {
  private readonly content = this.node('view/content');
  private readonly lines: Line[] = [];
  private readonly shown = new Map<Line, ChatMsgItemCom>();
  private readonly spare = { own: [] as ChatMsgItemCom[], others: [] as ChatMsgItemCom[] };
  /** Tells how high a message will be. */
  private ruler!: ChatMsgItemCom;

  constructor(
    view: Node,
    private readonly bubbles: Bubbles,
    private readonly showsServers = false,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.ruler = ChatMsgItemCom.create(cloneNode(this.bubbles.others));
    this.view.on(ScrollView.Scrolling, this.draw, this);
    this.node('view').on(NodeEvent.SizeChanged, this.draw, this);
    this.fill([]);
  }

  protected override onShow(): void {
    this.draw();
    this.scrollSoon();
  }

  protected override onDestroy(): void {
    this.ruler.destroy();
    super.onDestroy();
  }

  /** Another talk, or none. */
  fill(messages: readonly ChatMessage[]): void {
    this.lines.length = 0;
    this.append(messages);
  }

  add(message: ChatMessage): void {
    this.append([message]);
  }

  private append(messages: readonly ChatMessage[]): void {
    for (const message of messages) {
      this.ruler.setText(message.msg);
      const top = this.lines.at(-1)?.bottom ?? GAP;
      this.lines.push({ message, top, bottom: top + this.ruler.view.height + GAP });
    }
    this.content.height = this.lines.at(-1)?.bottom ?? 0;
    this.draw();
    this.scrollSoon();
  }

  /** Brings the newest message into sight. */
  scrollSoon(): void {
    if (this.isShow) this.delayCall(SCROLL.delay, this.scrollToEnd);
  }

  private scrollToEnd(): void {
    this.part(ScrollView).scrollToBottom(SCROLL.time);
  }

  private draw(): void {
    if (!this.isShow) return;
    const { content } = this;
    const window = content.parent!;
    const top = content.y - window.height * (1 - window.anchorY) - AHEAD;
    const bottom = top + window.height + 2 * AHEAD;
    const inSight = this.lines.filter(line => line.bottom > top && line.top < bottom);
    for (const [line, bubble] of this.shown) {
      if (inSight.includes(line)) continue;
      this.shown.delete(line);
      bubble.active = false;
      this.spare[sideOf(line)].push(bubble);
    }
    for (const line of inSight) if (!this.shown.has(line)) this.shown.set(line, this.showLine(line));
  }

  private showLine(line: Line): ChatMsgItemCom {
    const side = sideOf(line);
    const bubble = this.spare[side].pop() ?? this.newBubble(side);
    bubble.active = true;
    bubble.view.y = -line.top;
    bubble.setData(line.message);
    return bubble;
  }

  private newBubble(side: keyof Bubbles): ChatMsgItemCom {
    const bubble = this.addCom(ChatMsgItemCom.create(cloneNode(this.bubbles[side])), this.content);
    bubble.isShowServer = this.showsServers;
    return bubble;
  }
}

function sideOf({ message }: Line): keyof Bubbles {
  return message.send?.rid === PlayerMrg.ins.rid ? 'own' : 'others';
}
