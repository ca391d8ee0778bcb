import { createMp3Encoder } from 'wasm-media-encoders';
import type { SoundRecipe } from '../../resources/kit/build.ts';

/** Computes a sound and encodes it as MP3, which every browser and mini-game host can play. */
export async function encodeSound({ rate, samples }: SoundRecipe): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate as 44100, channels: 1, vbrQuality: 5 });
  const chunks = [encoder.encode([samples()]).slice(), encoder.finalize().slice()];
  return Buffer.concat(chunks);
}
