import { MailMrg } from '#game/Manager/MailMrg';
import type { Samples } from '../samples';

export default {
  MailPanel: { orders: ['mail hello', 'odd'] },
  ReadMailPanel: { data: () => MailMrg.ins.list!.at(-1)! },
  'ReadMailPanel:odd': { orders: ['odd'], data: () => MailMrg.ins.list![0] },
} satisfies Samples;
