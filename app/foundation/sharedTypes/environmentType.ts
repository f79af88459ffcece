export enum EnvironmentType {
  Dev = 'dev',
  Test = 'test',
  Sandbox = 'sandbox',
  Production = 'prod',
  Staging = 'staging',
}
