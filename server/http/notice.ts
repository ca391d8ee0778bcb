/** The notice on the login screen. */
export const NOTICE = {
  id: 1,
  content:
    '欢迎来到 Velmora！\n怪物正沿着小路逼近王城。把英雄放在路旁，合并他们，守住城门！\n每天登录，管家都会在邮箱里为您留下一份薄礼。',
};
