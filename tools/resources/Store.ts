import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Writes a file under a name that is derived from its content, and returns that name. */
export type Write = (bytes: Uint8Array, ending: string) => string;

interface Product {
  files: string[];
  result: unknown;
}

const MEMORY = 'made.json';

/** The folder of built files. It remembers the input of each, so that only changes are built again. */
export class Store {
  private readonly before: Record<string, Product>;
  private readonly now: Record<string, Product> = {};
  private readonly kept = new Set([MEMORY]);

  /** `tools` identifies the version of the tools. Files from other versions are built again. */
  constructor(
    readonly folder: string,
    private readonly tools: string,
  ) {
    mkdirSync(folder, { recursive: true });
    const memory = join(folder, MEMORY);
    this.before = existsSync(memory) ? JSON.parse(readFileSync(memory, 'utf8')) : {};
  }

  /** Returns the result of `make` for this input, which must include everything that it depends on. */
  async make<T>(input: unknown, make: (write: Write) => T | Promise<T>): Promise<T> {
    const key = digest(this.tools + JSON.stringify(input));
    let product = this.before[key];
    if (!product?.files.every(file => existsSync(join(this.folder, file)))) {
      const files: string[] = [];
      const result = await make((bytes, ending) => {
        const file = `${digest(bytes)}.${ending}`;
        writeFileSync(join(this.folder, file), bytes);
        files.push(file);
        return file;
      });
      product = { files, result };
    }
    this.now[key] = product;
    for (const file of product.files) this.kept.add(file);
    return product.result as T;
  }

  /** A file with a fixed name. */
  writeFixed(file: string, content: string): void {
    writeFileSync(join(this.folder, file), content);
    this.kept.add(file);
  }

  /** Removes what this build did not need. */
  close(): void {
    this.writeFixed(MEMORY, JSON.stringify(this.now));
    for (const file of readdirSync(this.folder)) if (!this.kept.has(file)) rmSync(join(this.folder, file));
  }
}

export function digest(content: string | Uint8Array): string {
  return createHash('sha256').update(content).digest('hex').slice(0, 16);
}
