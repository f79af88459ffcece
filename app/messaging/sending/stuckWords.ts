/** Of a message that somebody has to send again, or to throw away. */
export const STUCK = { refused: 'Not sent', unknown: 'Maybe not sent' };
