import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { FriendType } from '#game/Protocol/Friend';
import { GangJob } from '#game/Protocol/Gang';
import { features } from '../../server/features';
import { FIRST_GUILDS } from '../../server/features/company/firstGuilds';
import { handlersOf } from '../../server/net/Session';
import { loadTables } from '../../server/tables';
import { FileStore } from '../../server/world/Store';
import { World } from '../../server/world/World';

/** The process dies after a number of changes to its files, in the middle of writing. */
const life = vi.hoisted(() => ({ left: Number.POSITIVE_INFINITY }));

function live(): void {
  if (life.left-- <= 0) throw new Error('killed');
}

vi.mock('node:fs', async importOriginal => {
  const fs = await importOriginal<typeof import('node:fs')>();
  return {
    ...fs,
    appendFileSync(file: number, text: string) {
      if (life.left === 0) fs.appendFileSync(file, text.slice(0, text.length / 2));
      live();
      fs.appendFileSync(file, text);
    },
    // A dead process does not clean up.
    ftruncateSync() {},
  };
});

vi.mock('node:fs/promises', async importOriginal => {
  const fs = await importOriginal<typeof import('node:fs/promises')>();
  return {
    ...fs,
    async open(path: string, flags: string) {
      live();
      const file = await fs.open(path, flags);
      const { writeFile } = file;
      file.writeFile = async (text: string) => {
        if (life.left === 0) await writeFile.call(file, text.slice(0, text.length / 2));
        live();
        await writeFile.call(file, text);
      };
      return file;
    },
    async rename(from: string, to: string) {
      live();
      await fs.rename(from, to);
    },
    async rm(path: string) {
      live();
      await fs.rm(path);
    },
  };
});

const BOSS = 9001;
/** Diamonds, far more than a guild costs. */
const GIFT = 10_000;
const handlers = handlersOf(features);
/** After these, the store settles. */
const SETTLING = [Command.FriendSendGiftReq, Command.GangApplyReq, Command.GangLeaveReq];

/** Two players become friends, found a guild, hunt its boss, and part. */
async function play(world: World, store: FileStore): Promise<void> {
  const [founder, friend] = ['founder', 'friend'].map(name => world.enter(name, 1, 'test').role);
  const ask = async (role: typeof founder, cmd: Command, body: object) => {
    world.happen(role, call => void handlers.get(cmd)!(call, { ...body }));
    world.writeDown();
    // It may also die while the files are updated.
    if (SETTLING.includes(cmd)) await store.settle();
  };
  await ask(founder, Command.FriendApplyReq, { rid: friend.rid });
  await ask(friend, Command.FriendApplyAnswerReq, { rid: founder.rid, asw: 1 });
  await ask(founder, Command.FriendSendGiftReq, { rid: friend.rid });
  world.happen(founder, call => call.purse.grant([[ItemId.Diamond, GIFT]]));
  await ask(founder, Command.GangCreateReq, { name: 'Dawn', notice: '', icon: 1, approve: 1 });
  const { gid } = founder.guild;
  await ask(friend, Command.GangApplyReq, { gids: [gid] });
  await ask(founder, Command.FbStartReq, { sid: BOSS });
  await ask(founder, Command.FbEndReq, { sid: BOSS, win: 1, round: 3, harm: 5000.5 });
  await ask(founder, Command.GangAppointReq, { rid: friend.rid, job: GangJob.Chairman });
  await ask(founder, Command.GangLeaveReq, {});
  await ask(friend, Command.FriendDelReq, { rid: founder.rid });
  await ask(friend, Command.GangLeaveReq, {});
}

function expectConsistency({ allRoles, common }: World): void {
  for (const { rid, guild } of allRoles) {
    const own = common.guilds.filter(({ members }) => members.some(member => member.rid === rid));
    expect(own.map(({ gid }) => gid)).toEqual(guild.gid ? [guild.gid] : []);
    expect(rid).toBeLessThan(common.nextRoleId);
  }
  for (const { members } of common.guilds) {
    expect(members.filter(({ job }) => job === GangJob.Chairman)).toHaveLength(1);
  }
  if (allRoles.length < 2) return;
  const [founder, friend] = [...allRoles].sort((a, b) => a.rid - b.rid);
  const [there, back] = [founder.friends.ties[friend.rid], friend.friends.ties[founder.rid]];
  expect(there?.t === FriendType.Friend).toBe(back?.t === FriendType.Friend);
  expect(there?.sgc).toBe(back?.gc);
  expect(founder.guild.boxes).toBe(friend.guild.boxes);
  // The guild exists if, and only if, it was paid for.
  const [currency, price] = ConstantCfg.ins.getValues(Constant.GuildFounding)!;
  const [left, atFirst] = [founder, friend].map(role => role.belongings.currencies[currency]);
  const wasFounded = common.nextGuildId > FIRST_GUILDS.length + 1;
  expect((atFirst + GIFT - left) % GIFT).toBe(wasFounded ? price : 0);
}

test('killed at any moment, the server comes back to a consistent world', async () => {
  loadTables('build/resources');
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const folder = mkdtempSync(join(tmpdir(), 'crash-'));
  let isKilled = true;
  let moments = 0;
  for (; isKilled; moments++) {
    const data = join(folder, String(moments));
    const store = new FileStore(data);
    const world = new World(store, features);
    life.left = moments;
    isKilled = false;
    try {
      await play(world, store);
    } catch (error) {
      expect((error as Error).message).toBe('killed');
      isKilled = true;
    }
    life.left = Number.POSITIVE_INFINITY;
    expectConsistency(new World(new FileStore(data), features));
  }
  expect(moments).toBeGreaterThan(50);
  rmSync(folder, { recursive: true });
});
