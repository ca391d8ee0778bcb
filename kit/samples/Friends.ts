import type { Samples } from '../samples';

const FRIENDS = 'root/tabs/btnFriend';

export default {
  'ChatPanel:friends': { orders: ['friends 12'], taps: [FRIENDS] },
  'ChatPanel:oddFriends': { role: 'new', orders: ['chapter 3', 'odd'], taps: [FRIENDS] },
  'ChatPanel:applications': {
    orders: ['friends 4 asking', 'friends 3 asked'],
    taps: [FRIENDS, 'root/panels/FriendChannel/MyFriend/btnFind'],
  },
  BlackListPanel: { orders: ['friends 9 blocked'] },
  'BlackListPanel:new': { role: 'new' },
  FriendGiftPanel: { orders: ['friends 16'] },
  'FriendGiftPanel:new': { role: 'new' },
  FriendGiftInfoPanel: { data: () => 207 },
} satisfies Samples;
