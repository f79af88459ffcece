export enum BiometricAuthenticationType {
  None = 'None',
  Fingerprint = 'Fingerprint',
  FacialRecognition = 'FacialRecognition',
}

export enum FingerprintAuthenticationResultType {
  Success = 'Success',
  Fail = 'Fail',
  FailUserCancel = 'UserCancel',
  FailSystemCancel = 'SystemCancel',
  FailNotAvailable = 'NotAvailable',
  /** Fingers or faces were added since the user chose the sensor: another proof is needed. */
  FailChanged = 'Changed',
  FailUnknown = 'Unknown',
}
