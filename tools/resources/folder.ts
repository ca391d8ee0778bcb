import { fileURLToPath } from 'node:url';

/** Where the game's data, pictures, models and sounds are written down. */
export const RESOURCES = fileURLToPath(new URL('../../resources', import.meta.url));
