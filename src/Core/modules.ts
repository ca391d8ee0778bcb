/** Loads the framework's own screens, which are found by name. */
import.meta.glob('./Module/**/*.ts', { eager: true });
