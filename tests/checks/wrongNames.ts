import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { BagMrg } from '#game/Manager/BagMrg';
import type { ChatMrg } from '#game/Manager/ChatMrg';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { UpgradeType } from '#game/Module/Coms/Growth/UpgradeType';
import { LoginPanel } from '#game/Module/Login/LoginPanel';

// Nothing here runs. The compiler checks the names of panels and events, and their data: if it accepted one of these
// lines, it would report an unused "@ts-expect-error".

export function wrongPanels(): void {
  UIMrg.show('MailPanel');
  UIMrg.show('FabaoPanel', 1);
  UIMrg.show('UpgradeSucceed', UpgradeType.STAR);
  // @ts-expect-error There is no such panel.
  UIMrg.show('MialPanel');
  // @ts-expect-error
  UIMrg.close('MialPanel');
  // @ts-expect-error It takes no data.
  UIMrg.show('MailPanel', 1);
  // @ts-expect-error The tab is a number.
  UIMrg.show('FabaoPanel', 'bag');
  // @ts-expect-error By its class it is the same.
  UIMrg.show(LoginPanel, 'server');
  // @ts-expect-error The store has no such method.
  UIMrg.call('StorePanel', 'scrollToSilver');
}

export function wrongEvents(chat: ChatMrg, bag: BagMrg): void {
  chat.on(MrgEvent.ChatMessageChange, message => message.ch, chat);
  // @ts-expect-error The message is missing.
  chat.emit(MrgEvent.ChatMessageChange);
  // @ts-expect-error It carries nothing.
  chat.emit(MrgEvent.RedDotStateChange, true);
  // @ts-expect-error It carries a message.
  chat.on(MrgEvent.ChatMessageChange, (count: number) => count, chat);
  // @ts-expect-error Nothing comes with it.
  bag.on(BagMrg.BagChanged, (count: number) => count, bag);
  // @ts-expect-error The share is a number.
  GlobalEventMrg.emit(GlobalEvent.LOADING_PROCESS, 'half');
  // @ts-expect-error
  GlobalEventMrg.on(GlobalEvent.LOADING_PROCESS, (text: string) => text);
  // @ts-expect-error
  GameClient.ins.on(SocketEvent.open, (host: string) => host);
  GameClient.ins.on(replyTo(Command.HeartbeatResp), ({ ms }) => ms, chat);
  // @ts-expect-error Another command's answer.
  GameClient.ins.on(replyTo(Command.ServerCloseResp), ({ ms }: { ms: number }) => ms, chat);
}
