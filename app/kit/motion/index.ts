/**
 * What needs the libraries for gestures and animations. They are a third of the program that a browser
 * would load at the start, so these parts have a door of their own, for screens that are loaded later.
 */
export { ArchivableRow } from './ArchivableRow';
export { SwipeableRow } from './SwipeableRow';
