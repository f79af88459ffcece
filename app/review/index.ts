export { tryRequestReview } from './tryRequestReview';
