import { afterEach, expect } from 'vitest';
import { errors } from './reportedErrors';

afterEach(() => {
  expect(errors.splice(0), 'errors that were reported and not expected').toEqual([]);
});
