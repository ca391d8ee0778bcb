// Runs once before the tests, however they are started.
export { buildResources as setup } from './prepare.mjs';
