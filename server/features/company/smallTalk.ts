import { word } from '../../world/tongues';

/** What inhabitants say on the channel for all servers. */
export const CHATTER: readonly string[] = [
  word(
    '有人看到我的锅盖吗？我明天还要上战场。',
    '有人看到我的鍋蓋嗎？我明天還要上戰場。',
    'Has anybody seen my pot lid? I have a battle tomorrow.',
  ),
  word(
    '第三章的果冻是草莓味的，别问我怎么知道的。',
    '第三章的果凍是草莓味的，別問我怎麼知道的。',
    "The jellies of chapter 3 are strawberry. Don't ask how I know.",
  ),
  word(
    '求一个会冰冻的英雄，包吃包住。',
    '徵一個會冰凍的英雄，包吃包住。',
    'Wanted: a hero who freezes things. Board and lodging included.',
  ),
  word(
    '把炮手放在拐角，谢谢我的人可以排队了。',
    '把砲手放在轉角，謝謝我的人可以排隊了。',
    'Put the cannoneer at the corner. Thank me in an orderly queue.',
  ),
  word(
    '今天的巡逻捡到一只袜子，左脚的。',
    '今天的巡邏撿到一隻襪子，左腳的。',
    "Today's patrol found a sock. The left one.",
  ),
  word(
    '合成到满级的时候，我家的狗都站起来鼓掌了。',
    '合成到滿級的時候，我家的狗都站起來鼓掌了。',
    'When I merged one to the top, even my dog stood up and clapped.',
  ),
  word(
    '新来的陛下们好，出门记得关城门。',
    '新來的陛下們好，出門記得關城門。',
    'Welcome, new Majesties. Do shut the gate when you go out.',
  ),
  word(
    '竞技场那个“扫地的老王”，你们打得过吗？',
    '競技場那個「掃地的老王」，你們打得過嗎？',
    'That Bob the Sweeper in the arena: can anybody beat him?',
  ),
  word(
    '哥布林其实很讲道理，只是数学不好。',
    '哥布林其實很講道理，只是數學不好。',
    "Goblins are reasonable people. They just can't count.",
  ),
  word(
    '我家城墙刚刷了红漆，牛看了一整天。',
    '我家城牆剛刷了紅漆，牛看了一整天。',
    'I painted my wall red. The bull has been staring all day.',
  ),
  word(
    '谁家的龙又把晾衣绳烧了！',
    '誰家的龍又把曬衣繩燒了！',
    'Whose dragon has burned my washing line again?!',
  ),
  word(
    '深夜提醒：体力满了，人也该睡了。',
    '深夜提醒：體力滿了，人也該睡了。',
    'Late reminder: your stamina is full, and you should be in bed.',
  ),
  word(
    '两个小英雄合起来比一个大英雄便宜，我算过账。',
    '兩個小英雄合起來比一個大英雄便宜，我算過帳。',
    'Two small heroes are cheaper than a big one. I did the sums.',
  ),
  word(
    '我的国王换了新披风，现在走路带风，真的带风。',
    '我的國王換了新披風，現在走路有風，真的有風。',
    "My king has a new cape. It's a bit draughty.",
  ),
  word(
    '副本门口的小贩卖假号角，吹出来是鸭子叫。',
    '副本門口的小販賣假號角，吹出來是鴨子叫。',
    'The man by the dungeon sells fake horns. They quack.',
  ),
  word('协作缺一个人，会喘气就行。', '協作缺一個人，會喘氣就行。', 'Co-op, one wanted. Must breathe.'),
  word(
    '我把向日葵种在角落，它说想要一点隐私。',
    '我把向日葵種在角落，它說想要一點隱私。',
    'I planted the sunflower in the corner. It had asked for privacy.',
  ),
  word(
    '雪球砸中石头龟，石头龟说谢谢，有点凉快。',
    '雪球砸中石頭龜，石頭龜說謝謝，有點涼快。',
    'A snowball hit my turtle. He said thanks, how refreshing.',
  ),
  word(
    '谁教骷髅兵唱歌的？半夜全是骨头打拍子。',
    '誰教骷髏兵唱歌的？半夜全是骨頭打拍子。',
    'Who taught the skeletons to sing? They drum along on themselves.',
  ),
  word(
    '女巫的扫帚限速了，说是龙先超的车。',
    '女巫的掃帚限速了，說是龍先超的車。',
    'The witch got a speeding ticket. She says the dragon started it.',
  ),
  word(
    '昨天差一点点就守住了，差的那一点点叫国王。',
    '昨天差一點點就守住了，差的那一點點叫國王。',
    'I nearly held the castle yesterday. All but the king.',
  ),
  word(
    '招募到一个新英雄，自我介绍讲了半小时。',
    '招募到一個新英雄，自我介紹講了半小時。',
    'Recruited a hero. He has been introducing himself for half an hour.',
  ),
  word(
    '城墙修好了，梯子忘在外面了。',
    '城牆修好了，梯子忘在外面了。',
    'The wall is mended. The ladder is still outside.',
  ),
  word(
    '蘑菇人说它不是蘑菇，是戴帽子的人。',
    '蘑菇人說它不是蘑菇，是戴帽子的人。',
    'The mushroom says he is no mushroom but a man with a hat.',
  ),
  word(
    '宠物比我先升级，现在是它带我散步。',
    '寵物比我先升級，現在是牠帶我散步。',
    'My pet has outlevelled me. Now it walks me.',
  ),
  word(
    '刚洗炼完装备，洗衣服的阿姨也很满意。',
    '剛洗練完裝備，洗衣服的阿姨也很滿意。',
    'Refined all my gear. The laundry lady approves.',
  ),
];

/** What they say among the members of their guild. */
export const GUILD_TALK: readonly string[] = [
  word(
    '今天的砍价我先来，掌柜的欠我一杯茶。',
    '今天的殺價我先來，掌櫃的欠我一杯茶。',
    "I'll start the haggling. The shopkeeper owes me a tea.",
  ),
  word(
    '贡献完了，钱包轻得能飞。',
    '貢獻完了，錢包輕得能飛。',
    'Contributed. My purse is so light, it floats.',
  ),
  word('首领今天好像又胖了一圈。', '首領今天好像又胖了一圈。', 'Is it me, or has the boss put on weight?'),
  word('周末公会聚餐，自带板凳。', '週末公會聚餐，自備板凳。', 'Guild dinner on Saturday. Bring a stool.'),
  word('谁把公会旗帜拿去当桌布了？', '誰把公會旗幟拿去當桌布了？', 'Who took our flag for a tablecloth?'),
  word(
    '助威记得点，嗓子是公会报销的。',
    '記得按助威，喉糖公會報銷。',
    'Remember to cheer. The guild pays for throat sweets.',
  ),
  word(
    '新来的别怕，会长只有看起来凶。',
    '新來的別怕，會長只有看起來兇。',
    "Don't be afraid, newcomers. The leader only looks fierce.",
  ),
  word(
    '仓库里那只果冻是谁养的？它会开门了。',
    '倉庫裡那隻果凍是誰養的？牠會開門了。',
    'Whose jelly is that in the storeroom? It has learned to open doors.',
  ),
  word(
    '今天谁去打首领？我负责在后面鼓掌。',
    '今天誰去打首領？我負責在後面鼓掌。',
    "Who fights the boss today? I'll clap from behind.",
  ),
  word(
    '宝箱开出一封信，写着“下次一定”。',
    '寶箱開出一封信，寫著「下次一定」。',
    'There was a letter in my chest. It said "next time".',
  ),
  word(
    '公会排名又涨了，虽然只是隔壁散了。',
    '公會排名又升了，雖然只是隔壁散了。',
    'We went up a rank! The neighbours have disbanded.',
  ),
  word(
    '副会长请客喝汤，记得自带勺子。',
    '副會長請客喝湯，記得自備湯匙。',
    'The deputy is buying soup. Bring a spoon.',
  ),
  word(
    '有人多出一张号角吗？我用三个笑话换。',
    '有人多出一支號角嗎？我用三個笑話換。',
    "Anybody got a spare horn? I'll swap it for three jokes.",
  ),
  word(
    '公告改了三遍，错字还在，算是传统。',
    '公告改了三遍，錯字還在，算是傳統。',
    'Three new notices, and the same typo. Call it tradition.',
  ),
];

/** Private answers by a word in the question. The last ones fit every question. */
export const ANSWERS: readonly (readonly [word: RegExp, answer: string])[] = [
  [
    /你好|hello|\bhi\b/i,
    word(
      '您好您好！刚煮了汤，喝一碗再走？',
      '您好您好！剛煮了湯，喝一碗再走？',
      "Hello, hello! I've made soup. Stay for a bowl?",
    ),
  ],
  [
    /在吗|在嗎|are you there/i,
    word(
      '在的在的，正在数果冻，数到一半被您打断了。',
      '在的在的，正在數果凍，數到一半被您打斷了。',
      "I'm here! I was counting jellies. Now I can start again.",
    ),
  ],
  [
    /谢谢|謝謝|thank/i,
    word(
      '不客气！下次带两块面包来就行。',
      '不客氣！下次帶兩塊麵包來就行。',
      "Don't mention it! Just bring bread next time.",
    ),
  ],
  [
    /协作|協作|co-?op/i,
    word(
      '好啊，您来当队长，我负责喊加油。',
      '好啊，您來當隊長，我負責喊加油。',
      "Gladly! You lead, I'll do the cheering.",
    ),
  ],
  [
    /公会|公會|guild/i,
    word(
      '我们公会的椅子总是不够坐，但气氛很好。',
      '我們公會的椅子總是不夠坐，但氣氛很好。',
      'Our guild never has enough chairs, but the mood is good.',
    ),
  ],
  [
    /礼物|禮物|gift/i,
    word(
      '礼物已经在路上了，骑的是乌龟。',
      '禮物已經在路上了，騎的是烏龜。',
      'Your gift is on its way. By turtle.',
    ),
  ],
  [
    /再见|再見|bye/i,
    word('再见！路上小心地上的果冻。', '再見！路上小心地上的果凍。', 'Bye! Mind the jelly on the road.'),
  ],
];

export const REPLIES: readonly string[] = [
  word('这个问题我要问问我家的猫。', '這個問題我要問問我家的貓。', 'I shall have to ask my cat about that.'),
  word('有道理，我记在小本子上了。', '有道理，我記在小本子上了。', 'Good point. I wrote it down.'),
  word('哈哈哈，您说话真像我二舅。', '哈哈哈，您說話真像我二舅。', 'Ha ha! You sound just like my uncle.'),
  word(
    '我先打完这一波，马上回您！',
    '我先打完這一波，馬上回您！',
    "Let me finish this wave, I'll be right back!",
  ),
  word('嗯嗯，然后呢？', '嗯嗯，然後呢？', 'Uh-huh. And then?'),
  word(
    '要不先把城门口那只狼赶走再说？',
    '要不先把城門口那隻狼趕走再說？',
    'Shall we deal with the wolf at the gate first?',
  ),
];
