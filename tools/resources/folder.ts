import { fileURLToPath } from 'node:url';

/** The folder with the sources of the game's data, pictures, models and sounds. */
export const RESOURCES = fileURLToPath(new URL('../../resources', import.meta.url));
