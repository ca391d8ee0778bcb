import type { NativeSdk } from './NativeSdk';
import type { TikTokHost } from './TikTokHost';
import type { WeChatHost } from './WeChatHost';

/** The applications that may have the game in them; null for each that does not. */
export interface Hosts {
  readonly wechat: WeChatHost | null;
  readonly tiktok: TikTokHost | null;
  readonly native: NativeSdk | null;
}
