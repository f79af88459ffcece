/**
 * For inputs whose caret, or frame, tells enough. Without a style of its own, the browser draws its usual
 * ring whatever the width; made transparent, a white one stays.
 */
export const NO_FOCUS_RING = { outlineStyle: 'solid', outlineWidth: 0 } as const;
