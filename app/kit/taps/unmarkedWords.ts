/** On phones no words are marked unless they are there to be copied. */
export {};
