/** What a read gives when the bytes end before the value does. */
export const incomplete = Object.freeze({ toString: () => 'incomplete' });
