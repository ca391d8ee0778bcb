import '#core/modules';

/**
 * Loads every screen and scene, so that all classes that are found by name have registered themselves:
 * a new file in these folders needs no line anywhere.
 */
import.meta.glob(['./Module/**/*.ts', './Scene/**/*.ts'], { eager: true });
