/** On a tablet, whoever reads a label still finds its value: both stay in one column in the middle. */
export const readableWidth = { width: '100%', maxWidth: 640, alignSelf: 'center' } as const;
