/*
 * Plays the whole list of steps with one player, then gives the client the same login reply twice
 * and compares what is left behind. The player made in beforeAll is shared, and its world supplies
 * the server's description of the role. A snapshot after the first reply is the baseline, so only
 * what the second reply adds or changes makes the test fail.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { AbsObject } from '#core/Base/AbsObject';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { TimeMrg } from '#core/Manager/TimeMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { replyTo } from '#core/Net/replyTo';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { countListeners, packetsHeardTwice } from './listeners';
import { Player } from './Player';
import { steps } from './steps';

type Files = Record<string, Record<string, { readonly ins: AbsObject }>>;

const files: Files = import.meta.glob('../../src/Game/Manager/*Mrg.ts', { eager: true });

/** All managers by name. */
const managers = () =>
  Object.values(files)
    .flatMap(file => Object.entries(file))
    .filter(([name]) => name.endsWith('Mrg'))
    .map(([name, type]) => [name, type.ins] as const);

let player: Player;

beforeAll(async () => {
  player = await Player.enter();
  await player.play(steps);
});

afterAll(() => player.world.close());

async function applyReply(): Promise<void> {
  const { server, role } = player.world;
  // The round trip through JSON makes a deep copy, so the managers can't hold or change objects
  // that belong to the server's world.
  const reply = JSON.parse(JSON.stringify(server.world.describe(role)));
  LoginMrg.ins.loginServerCallback({ ...reply, newbie: 0 });
  await player.world.settle();
}

/** The listeners for packets and events, and the timers. */
function hearing(): object {
  // A login that adds a listener or timer without removing the old one makes the second snapshot
  // differ from the first.
  return {
    packets: countListeners(GameClient.ins),
    bus: countListeners(GlobalEventMrg['bus']),
    managers: managers().map(([name, manager]) => [name, countListeners(manager)]),
    timers: TimeMrg.timer['items'].length,
  };
}

/** The complete state of the managers, with their records and red dots. */
function state(): object {
  return Object.fromEntries(managers().map(([name, manager]) => [name, valuesOf(manager)]));
}

/**
 * Fields with these names are left out at any depth, because valuesOf filters them for nested
 * objects too.
 */
const OF_OBJECTS = ['listeners', 'objId', 'poolKey', 'ending', 'destroyed'];
/** These go on by themselves. */
const TIMES = ['off', '_time', '_second'];

/**
 * Turns a value into plain data that toEqual can compare. The second parameter holds only the
 * objects on the way down from the root, so an object reached by two separate ways is written out
 * twice, and only a real cycle becomes 'itself'.
 */
function valuesOf(value: unknown, above: readonly unknown[] = []): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (above.includes(value)) return 'itself';
  const path = [...above, value];
  // A Map becomes a list of pairs in insertion order, so the same entries in another order count
  // as a difference.
  if (value instanceof Map || value instanceof Set) return valuesOf([...value], path);
  if (Array.isArray(value)) return value.map(item => valuesOf(item, path));
  // Rows of tables are known by their ids.
  if ('record' in value) return (value.record as unknown[])[0];
  const fields = Object.entries(value).filter(([key]) => !OF_OBJECTS.includes(key) && !TIMES.includes(key));
  return Object.fromEntries(fields.map(([key, field]) => [key, valuesOf(field, path)]));
}

test('a login reply that comes twice leaves the same state, and each packet is heard once', async () => {
  await applyReply();
  const once = { state: state(), hearing: hearing() };
  await applyReply();
  expect({ state: state(), hearing: hearing() }).toEqual(once);
  // The end of a battle is told again after a login.
  expect(packetsHeardTwice()).toEqual([replyTo(Command.LoginResp)]);
});
