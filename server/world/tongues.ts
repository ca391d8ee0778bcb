import { LanguageEnum } from '#core/LanguageEnum';
import { RandNameCfg } from '#game/Config/RandNameCfg';
import { isMap } from './maps';

/**
 * What inhabitants are called and say, in Chinese, traditional Chinese and English. They live in Chinese, and everybody hears
 * them in his own language.
 */
const WORDS: readonly (readonly [own: string, tw: string, en: string])[] = [
  // People
  ['退休老国王', '退休老國王', 'Retired King'],
  ['城门口老王', '城門口老王', 'Gatehouse Bob'],
  ['果冻过敏', '果凍過敏', 'No Jelly for Me'],
  ['今天吃烤蘑菇', '今天吃烤蘑菇', 'Mushroom Monday'],
  ['会计哥布林', '會計哥布林', 'Goblin Accounts'],
  ['弓箭手小满', '弓箭手小滿', 'Archer Annie'],
  ['沉默的稻草人', '沉默的稻草人', 'Mute Scarecrow'],
  ['不许摸我的龙', '不許摸我的龍', 'Hands Off Dragon'],
  ['月亮面包房', '月亮麵包房', 'Moon Bakery'],
  ['第八次搬家', '第八次搬家', 'Moving Again'],
  ['粗嗓门大叔', '粗嗓門大叔', 'Loud Uncle'],
  ['雪球越滚越大', '雪球越滾越大', 'Snowballing'],
  ['蓝莓炮手', '藍莓砲手', 'Blueberry Boom'],
  ['午睡协会会长', '午睡協會會長', 'Head of Naps'],
  ['铁匠家的猫', '鐵匠家的貓', 'Smithy Cat'],
  ['迷路的占星师', '迷路的占星師', 'Lost Stargazer'],
  ['三勺糖', '三勺糖', 'Three Sugars'],
  ['河边钓海怪', '河邊釣海怪', 'Kraken Angler'],
  ['锅盖骑士', '鍋蓋騎士', 'Sir Potlid'],
  ['雷雨天别出门', '雷雨天別出門', 'Stay Indoors'],
  ['借我一块砖', '借我一塊磚', 'Lend Me a Brick'],
  ['女巫扫帚店', '女巫掃帚店', 'Broom & Sons'],
  ['半夜磨斧头', '半夜磨斧頭', 'Midnight Axe'],
  ['西瓜守卫队', '西瓜守衛隊', 'Melon Patrol'],
  ['骨头汤要热的', '骨頭湯要熱的', 'Hot Bone Soup'],
  ['唱歌跑调', '唱歌走音', 'Off Key'],
  ['回旋镖没回来', '迴旋鏢沒回來', 'Lost Boomerang'],
  ['养狼专业户', '養狼專業戶', 'Wolf Keeper'],
  ['塔楼看门人', '塔樓看門人', 'Tower Porter'],
  ['薄荷味幽灵', '薄荷味幽靈', 'Minty Ghost'],
  ['南瓜车司机', '南瓜車司機', 'Pumpkin Cab'],
  ['国库钥匙丢了', '國庫鑰匙丟了', 'Lost the Keys'],
  ['一拳一个木桩', '一拳一個木樁', 'One-Punch Post'],
  ['慢吞吞石头龟', '慢吞吞石頭龜', 'Unhurried Rock'],
  ['龙也要写作业', '龍也要寫作業', 'Dragon Homework'],
  ['夜班萤火虫', '夜班螢火蟲', 'Night Firefly'],
  ['厨房禁止施法', '廚房禁止施法', 'No Kitchen Magic'],
  ['掉进坑里了', '掉進坑裡了', 'Fell in a Hole'],
  ['老实人阿忠', '老實人阿忠', 'Honest Tom'],
  ['帽子比人高', '帽子比人高', 'Mostly Hat'],

  // Those in the arena who have a name of their own
  ['扫地的老王', '掃地的老王', 'Bob the Sweeper'],
  ['村口大爷', '村口大爺', 'Village Grandpa'],
  ['果冻爱好者', '果凍愛好者', 'Jelly Fan'],
  ['哥布林表哥', '哥布林表哥', 'Cousin Goblin'],
  ['夜班守门人', '夜班守門人', 'Night Porter'],
  ['冰块脸', '冰塊臉', 'Ice Face'],
  ['火锅店长', '火鍋店長', 'Hotpot Chef'],
  ['雷阵雨', '雷陣雨', 'Thundershower'],
  ['花园里的熊', '花園裡的熊', 'Garden Bear'],
  ['全是亡灵', '全是亡靈', 'All Undead'],
  ['龙也要上班', '龍也要上班', 'Dragon at Work'],
  ['塔尖上的人', '塔尖上的人', 'Up the Spire'],

  // Guilds: at most as long as a player's could be
  ['退休老兵团', '退休老兵團', 'Old Guard'],
  ['果冻研究所', '果凍研究所', 'Jelly Lab'],
  ['夜班守城队', '夜班守城隊', 'Night Shift'],
  ['锅盖长矛会', '鍋蓋長矛會', 'Pots & Spears'],
  ['面包优先', '麵包優先', 'Bread First'],
  ['龙窝物业', '龍窩管委會', 'Dragon Lodge'],
  ['海怪观光团', '海怪觀光團', 'Kraken Tours'],
  ['大力出奇迹', '大力出奇蹟', 'Brute Force'],
  [
    '会长钓鱼去了，有事找副会长，没事也可以聊天。',
    '會長釣魚去了，有事找副會長，沒事也可以聊天。',
    'Gone fishing. Ask the deputy.',
  ],
  [
    '每天研究一只果冻，研究完请洗手。',
    '每天研究一隻果凍，研究完請洗手。',
    'One jelly a day. Wash your hands.',
  ],
  ['白天睡觉，晚上砍价，首领随缘。', '白天睡覺，晚上殺價，首領隨緣。', 'Sleep by day, haggle by night.'],
  ['装备不重要，气势要到位。', '裝備不重要，氣勢要到位。', 'Gear matters less than shouting.'],
  [
    '先吃饭，再打首领。贡献满三次送面包边。',
    '先吃飯，再打首領。貢獻滿三次送麵包邊。',
    'Dinner first, then the boss.',
  ],
  [
    '请勿在公共区域喷火，违者扫地三天。',
    '請勿在公共區域噴火，違者掃地三天。',
    'No fire in the shared areas, please.',
  ],
  [
    '新人友好，老人也友好，海怪不一定。',
    '新人友好，老人也友好，海怪不一定。',
    'Friendly guild. Less so the kraken.',
  ],
  [
    '力气大的搬石头，力气小的喊加油。',
    '力氣大的搬石頭，力氣小的喊加油。',
    'Strong ones lift, the rest cheer.',
  ],

  // Small talk for everybody
  [
    '有人看到我的锅盖吗？我明天还要上战场。',
    '有人看到我的鍋蓋嗎？我明天還要上戰場。',
    'Has anybody seen my pot lid? I have a battle tomorrow.',
  ],
  [
    '第三章的果冻是草莓味的，别问我怎么知道的。',
    '第三章的果凍是草莓味的，別問我怎麼知道的。',
    "The jellies of chapter 3 are strawberry. Don't ask how I know.",
  ],
  [
    '求一个会冰冻的英雄，包吃包住。',
    '徵一個會冰凍的英雄，包吃包住。',
    'Wanted: a hero who freezes things. Board and lodging included.',
  ],
  [
    '把炮手放在拐角，谢谢我的人可以排队了。',
    '把砲手放在轉角，謝謝我的人可以排隊了。',
    'Put the cannoneer at the corner. Thank me in an orderly queue.',
  ],
  [
    '今天的巡逻捡到一只袜子，左脚的。',
    '今天的巡邏撿到一隻襪子，左腳的。',
    "Today's patrol found a sock. The left one.",
  ],
  [
    '合成到满级的时候，我家的狗都站起来鼓掌了。',
    '合成到滿級的時候，我家的狗都站起來鼓掌了。',
    'When I merged one to the top, even my dog stood up and clapped.',
  ],
  [
    '新来的陛下们好，出门记得关城门。',
    '新來的陛下們好，出門記得關城門。',
    'Welcome, new Majesties. Do shut the gate when you go out.',
  ],
  [
    '竞技场那个“扫地的老王”，你们打得过吗？',
    '競技場那個「掃地的老王」，你們打得過嗎？',
    'That Bob the Sweeper in the arena: can anybody beat him?',
  ],
  [
    '哥布林其实很讲道理，只是数学不好。',
    '哥布林其實很講道理，只是數學不好。',
    "Goblins are reasonable people. They just can't count.",
  ],
  [
    '我家城墙刚刷了红漆，牛看了一整天。',
    '我家城牆剛刷了紅漆，牛看了一整天。',
    'I painted my wall red. The bull has been staring all day.',
  ],
  ['谁家的龙又把晾衣绳烧了！', '誰家的龍又把曬衣繩燒了！', 'Whose dragon has burned my washing line again?!'],
  [
    '深夜提醒：体力满了，人也该睡了。',
    '深夜提醒：體力滿了，人也該睡了。',
    'Late reminder: your stamina is full, and you should be in bed.',
  ],
  [
    '两个小英雄合起来比一个大英雄便宜，我算过账。',
    '兩個小英雄合起來比一個大英雄便宜，我算過帳。',
    'Two small heroes are cheaper than a big one. I did the sums.',
  ],
  [
    '我的国王换了新披风，现在走路带风，真的带风。',
    '我的國王換了新披風，現在走路有風，真的有風。',
    "My king has a new cape. It's a bit draughty.",
  ],
  [
    '副本门口的小贩卖假号角，吹出来是鸭子叫。',
    '副本門口的小販賣假號角，吹出來是鴨子叫。',
    'The man by the dungeon sells fake horns. They quack.',
  ],
  ['协作缺一个人，会喘气就行。', '協作缺一個人，會喘氣就行。', 'Co-op, one wanted. Must breathe.'],
  [
    '我把向日葵种在角落，它说想要一点隐私。',
    '我把向日葵種在角落，它說想要一點隱私。',
    'I planted the sunflower in the corner. It had asked for privacy.',
  ],
  [
    '雪球砸中石头龟，石头龟说谢谢，有点凉快。',
    '雪球砸中石頭龜，石頭龜說謝謝，有點涼快。',
    'A snowball hit my turtle. He said thanks, how refreshing.',
  ],
  [
    '谁教骷髅兵唱歌的？半夜全是骨头打拍子。',
    '誰教骷髏兵唱歌的？半夜全是骨頭打拍子。',
    'Who taught the skeletons to sing? They drum along on themselves.',
  ],
  [
    '女巫的扫帚限速了，说是龙先超的车。',
    '女巫的掃帚限速了，說是龍先超的車。',
    'The witch got a speeding ticket. She says the dragon started it.',
  ],
  [
    '昨天差一点点就守住了，差的那一点点叫国王。',
    '昨天差一點點就守住了，差的那一點點叫國王。',
    'I nearly held the castle yesterday. All but the king.',
  ],
  [
    '招募到一个新英雄，自我介绍讲了半小时。',
    '招募到一個新英雄，自我介紹講了半小時。',
    'Recruited a hero. He has been introducing himself for half an hour.',
  ],
  [
    '城墙修好了，梯子忘在外面了。',
    '城牆修好了，梯子忘在外面了。',
    'The wall is mended. The ladder is still outside.',
  ],
  [
    '蘑菇人说它不是蘑菇，是戴帽子的人。',
    '蘑菇人說它不是蘑菇，是戴帽子的人。',
    'The mushroom says he is no mushroom but a man with a hat.',
  ],
  [
    '宠物比我先升级，现在是它带我散步。',
    '寵物比我先升級，現在是牠帶我散步。',
    'My pet has outlevelled me. Now it walks me.',
  ],
  [
    '刚洗炼完装备，洗衣服的阿姨也很满意。',
    '剛洗練完裝備，洗衣服的阿姨也很滿意。',
    'Refined all my gear. The laundry lady approves.',
  ],

  // Small talk in the guild
  [
    '今天的砍价我先来，掌柜的欠我一杯茶。',
    '今天的殺價我先來，掌櫃的欠我一杯茶。',
    "I'll start the haggling. The shopkeeper owes me a tea.",
  ],
  ['贡献完了，钱包轻得能飞。', '貢獻完了，錢包輕得能飛。', 'Contributed. My purse is so light, it floats.'],
  ['首领今天好像又胖了一圈。', '首領今天好像又胖了一圈。', 'Is it me, or has the boss put on weight?'],
  ['周末公会聚餐，自带板凳。', '週末公會聚餐，自備板凳。', 'Guild dinner on Saturday. Bring a stool.'],
  ['谁把公会旗帜拿去当桌布了？', '誰把公會旗幟拿去當桌布了？', 'Who took our flag for a tablecloth?'],
  [
    '助威记得点，嗓子是公会报销的。',
    '記得按助威，喉糖公會報銷。',
    'Remember to cheer. The guild pays for throat sweets.',
  ],
  [
    '新来的别怕，会长只有看起来凶。',
    '新來的別怕，會長只有看起來兇。',
    "Don't be afraid, newcomers. The leader only looks fierce.",
  ],
  [
    '仓库里那只果冻是谁养的？它会开门了。',
    '倉庫裡那隻果凍是誰養的？牠會開門了。',
    'Whose jelly is that in the storeroom? It has learned to open doors.',
  ],
  [
    '今天谁去打首领？我负责在后面鼓掌。',
    '今天誰去打首領？我負責在後面鼓掌。',
    "Who fights the boss today? I'll clap from behind.",
  ],
  [
    '宝箱开出一封信，写着“下次一定”。',
    '寶箱開出一封信，寫著「下次一定」。',
    'There was a letter in my chest. It said "next time".',
  ],
  [
    '公会排名又涨了，虽然只是隔壁散了。',
    '公會排名又升了，雖然只是隔壁散了。',
    'We went up a rank! The neighbours have disbanded.',
  ],
  [
    '副会长请客喝汤，记得自带勺子。',
    '副會長請客喝湯，記得自備湯匙。',
    'The deputy is buying soup. Bring a spoon.',
  ],
  [
    '有人多出一张号角吗？我用三个笑话换。',
    '有人多出一支號角嗎？我用三個笑話換。',
    "Anybody got a spare horn? I'll swap it for three jokes.",
  ],
  [
    '公告改了三遍，错字还在，算是传统。',
    '公告改了三遍，錯字還在，算是傳統。',
    'Three new notices, and the same typo. Call it tradition.',
  ],

  // Answers in private
  [
    '您好您好！刚煮了汤，喝一碗再走？',
    '您好您好！剛煮了湯，喝一碗再走？',
    "Hello, hello! I've made soup. Stay for a bowl?",
  ],
  [
    '在的在的，正在数果冻，数到一半被您打断了。',
    '在的在的，正在數果凍，數到一半被您打斷了。',
    "I'm here! I was counting jellies. Now I can start again.",
  ],
  [
    '不客气！下次带两块面包来就行。',
    '不客氣！下次帶兩塊麵包來就行。',
    "Don't mention it! Just bring bread next time.",
  ],
  [
    '好啊，您来当队长，我负责喊加油。',
    '好啊，您來當隊長，我負責喊加油。',
    "Gladly! You lead, I'll do the cheering.",
  ],
  [
    '我们公会的椅子总是不够坐，但气氛很好。',
    '我們公會的椅子總是不夠坐，但氣氛很好。',
    'Our guild never has enough chairs, but the mood is good.',
  ],
  ['礼物已经在路上了，骑的是乌龟。', '禮物已經在路上了，騎的是烏龜。', 'Your gift is on its way. By turtle.'],
  ['再见！路上小心地上的果冻。', '再見！路上小心地上的果凍。', 'Bye! Mind the jelly on the road.'],
  ['这个问题我要问问我家的猫。', '這個問題我要問問我家的貓。', 'I shall have to ask my cat about that.'],
  ['有道理，我记在小本子上了。', '有道理，我記在小本子上了。', 'Good point. I wrote it down.'],
  ['哈哈哈，您说话真像我二舅。', '哈哈哈，您說話真像我二舅。', 'Ha ha! You sound just like my uncle.'],
  [
    '我先打完这一波，马上回您！',
    '我先打完這一波，馬上回您！',
    "Let me finish this wave, I'll be right back!",
  ],
  ['嗯嗯，然后呢？', '嗯嗯，然後呢？', 'Uh-huh. And then?'],
  [
    '要不先把城门口那只狼赶走再说？',
    '要不先把城門口那隻狼趕走再說？',
    'Shall we deal with the wolf at the gate first?',
  ],
];

/** By language and the Chinese. */
const dictionaries = new Map<LanguageEnum, ReadonlyMap<string, string>>();

/** Something that a player is told, with the inhabitants' names and words in his language. What players have typed stays. */
export function inTongue<Value>(language: LanguageEnum | undefined, value: Value): Value {
  if (!language) return value;
  const known = dictionaries.get(language) ?? new Map([...crowd(language), ...sayings(language)]);
  dictionaries.set(language, known);
  return translated(value, known) as Value;
}

function translated(value: unknown, known: ReadonlyMap<string, string>): unknown {
  if (typeof value === 'string') return known.get(value) ?? value;
  if (Array.isArray(value)) return value.map(item => translated(item, known));
  if (!isMap(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, translated(part, known)]));
}

function sayings(language: LanguageEnum): [own: string, said: string][] {
  return WORDS.map(([own, tw, en]) => [own, language === LanguageEnum.TW ? tw : en]);
}

/** The arena's crowd has names of parts, which stand side by side in all languages. */
function crowd(language: LanguageEnum): [own: string, said: string][] {
  const part = (position: number) => {
    const names = (of: LanguageEnum) =>
      RandNameCfg.ins.list.find(row => row.position === position && row.language === of)!.names;
    return names(LanguageEnum.Chinese).map((own, index) => [own, names(language)[index]] as const);
  };
  const gap = language === LanguageEnum.English ? ' ' : '';
  const [firsts, middles, lasts] = [part(1), part(2), part(3)];
  return firsts.flatMap(([first, first2]) =>
    [['', ''] as const, ...middles].flatMap(([middle, middle2]) =>
      lasts.map(([last, last2]): [string, string] => [
        first + middle + last,
        [first2, middle2, last2].filter(Boolean).join(gap),
      ]),
    ),
  );
}
