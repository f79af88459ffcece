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
  FailUnknown = 'Unknown',
}
