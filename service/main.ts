import { fileURLToPath } from 'node:url';
import { startService } from './server.ts';
import type { VoiceName } from './voice/voice.ts';

const port = Number(process.env.SERVICE_PORT ?? 4100);
const hospital = process.env.HOSPITAL ?? 'small';
const signInsFile = `../node_modules/.cache/dozara-service/sign-ins-${port}.json`;

for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, () => process.exit(0));

try {
  if (hospital !== 'small' && hospital !== 'large') throw new Error('HOSPITAL is small or large.');
  const { url } = await startService({
    port,
    hospital,
    clock: process.env.CLOCK,
    voice: process.env.VOICE as VoiceName | undefined,
    seed: process.env.SEED ? Number(process.env.SEED) : undefined,
    distance: Number(process.env.DISTANCE ?? 0),
    signInsFile: fileURLToPath(new URL(signInsFile, import.meta.url)),
  });
  console.log(`ready on ${url}`);
} catch (problem) {
  const isTaken = (problem as NodeJS.ErrnoException).code === 'EADDRINUSE';
  const advice = 'End the program that uses it, or set SERVICE_PORT to another port.';
  console.error(isTaken ? `Port ${port} is taken. ${advice}` : String(problem));
  process.exit(1);
}
