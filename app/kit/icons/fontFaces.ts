/** On phones the icon fonts are part of the installed app. */
export {};
