import type { HospitalSize } from './hospital/hospital.ts';
import { startService } from './server.ts';

const port = Number(process.env.SERVICE_PORT ?? 4100);
const hospital = (process.env.HOSPITAL ?? 'small') as HospitalSize;

for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, () => process.exit(0));

try {
  const { url } = await startService({ port, hospital, clock: process.env.CLOCK });
  console.log(`ready on ${url}`);
} catch (problem) {
  const isTaken = (problem as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(
    isTaken
      ? `Port ${port} is taken. End the program that uses it, or set SERVICE_PORT to another port.`
      : problem,
  );
  process.exit(1);
}
