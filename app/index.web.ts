// Browsers read the whole program once more for each error that is made, though caught, while its top-level script
// runs: `react-native-web` makes one by trying out a rule. What runs a moment later is spared that.
queueMicrotask(() => require('./run'));
