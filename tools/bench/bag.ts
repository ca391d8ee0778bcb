import { fillBag, medianTime } from '#kit/fullBag';

/** Measures the cost of one changed item in a full bag: events, and the search for red dots. */
const MOST = 2;

const change = fillBag(2000);
console.log(`one change among 2000 items: ${medianTime(change).toFixed(3)} ms of at most ${MOST}`);
