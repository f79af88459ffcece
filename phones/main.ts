import { exportBundles, run } from './bundle.ts';

exportBundles();
run('node --test --test-force-exit "phones/**/*.test.ts"');
