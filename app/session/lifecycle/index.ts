export { useAppEventHandlers } from './appEventHandlers';
export { useAppStateHandler } from './appStateHandler';
export { handleOIDCLoginComplete, onLoginComplete } from './enterApp';
export { exclusiveLock, onResumeComplete, onResumeStart } from './lock';
export { resumeApplication } from './resume';
export { isSecurityRoute } from './securityRoutes';
export { initializeApplication } from './start';
