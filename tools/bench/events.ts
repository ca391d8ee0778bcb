import { Emitter } from '#engine/Base/Emitter';
import { meanTime } from './kit/meanTime';

/** Measures events with many listeners, such as all widgets for a change of language, and with few. */
const MANY = 10_000;
const LANGUAGE = 'language';

const crowd = new Emitter();
for (let index = 0; index < MANY; index++) crowd.on(LANGUAGE, hear, { index });
report(`subscribe and leave among ${MANY.toLocaleString('en')}`, 100, () => {
  const target = {};
  crowd.on(LANGUAGE, hear, target);
  crowd.targetOff(target);
});

report('subscribe four times to a new emitter', 1000, () => {
  const emitter = new Emitter();
  for (const name of ['start', 'move', 'end', 'cancel']) emitter.on(name, hear, emitter);
});

const unit = new Emitter<{ hit: unknown[] }>();
for (let index = 0; index < 3; index++) unit.on('hit', hear, { index });
report('tell three listeners', 1000, () => unit.emit('hit', unit, 5));

function hear(): void {}

function report(what: string, batch: number, task: () => void): void {
  console.log(what.padEnd(40), `${(meanTime(task, batch) * 1000).toFixed(3)} µs`);
}
