import { App } from './App';
import { installListFunctions } from './records';
import { configureStore } from './store';

installListFunctions();

const { store, persistor } = configureStore();

export function AppRoot() {
  return <App store={store} persistor={persistor} />;
}
