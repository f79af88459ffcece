import { ModalManager } from './ModalManager';

let isSignedIn = true;

/**
 * Whoever is signed in. Until the next one is, the app may tell something, and asks nothing: an answer would be
 * nobody's. What has to be asked then says `isForAnybody`.
 */
export const audience = {
  isThere: () => isSignedIn,
  /** Their questions close with their session. */
  leave() {
    isSignedIn = false;
    ModalManager.dismissAll();
  },
  enter() {
    isSignedIn = true;
  },
};
