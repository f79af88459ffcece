export { askForReviewIf } from './askForReviewIf';
export { tryRequestReview } from './tryRequestReview';
