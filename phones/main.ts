import { exportBundles, run } from './bundle.ts';

/**
 * The app's code for Android and iOS, without a phone. `native` stands in for what only phones have, `screen` lays out what the
 * app draws, and `people` use it there, by eye or by ear: in the tests of `days`, and on the walks of `pictures`.
 */
exportBundles();
run('node --test --test-force-exit "phones/**/*.test.ts"');
