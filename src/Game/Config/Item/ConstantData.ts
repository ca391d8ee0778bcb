import { tableRow } from '#core/Config/TableRow';

/** A tuned number, or several that belong together. `tools/tables/rules/constants.ts` tells their meanings. */
export class ConstantData extends tableRow('constant', {
  id: 'int',
  values: 'ints',
}) {}
