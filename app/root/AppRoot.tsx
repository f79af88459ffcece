import { installListFunctions } from 'app/foundation/records';
import { App } from './App';
import { configureStore } from './store';

installListFunctions();

const { store, persistor } = configureStore();

export function AppRoot() {
  return <App store={store} persistor={persistor} />;
}
