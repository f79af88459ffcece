/** Whether a request has to have a note. */
export enum AddRequestNoteRequiredType {
  None = 'None',
  Required = 'Required',
  Optional = 'Optional',
}

/** Whether a request has to have its own times, or a credit. */
export enum RequestConfigurationNecessityType {
  Hidden = 'Hidden',
  Required = 'Required',
  Optional = 'Optional',
}
