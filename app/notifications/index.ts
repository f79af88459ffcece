export { refreshNotices } from './api';
