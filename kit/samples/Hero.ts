import type { Samples } from '../samples';

/** Materials for all upgrades of the king. */
const RICHES = [1, 201, 203, 205, 206, 50101, 50102, 50103].map(item => `additem ${item} 5000`);

export default {
  HeroPanel: {},
  'HeroPanel:new': { role: 'new' },
  ShenBingPanel: { orders: [...RICHES, 'additem 30001 500'] },
  ZhenFaPanel: { orders: [...RICHES, 'additem 40001 500'] },
  'ShenBingPanel:grown': { orders: [...RICHES, 'king 20 2 5'] },
  'ZhenFaPanel:grown': { orders: [...RICHES, 'king 20 2 5'] },
  SkinPanel: { orders: RICHES },
  'SkinPanel:grown': { orders: [...RICHES, 'king 20 2 5'] },
  'HeroPanel:late': { orders: [...RICHES, 'king 59 2 5'] },
} satisfies Samples;
