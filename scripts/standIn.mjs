/**
 * The build settings of an app that uses the stand-in service.
 * @param {string} url such as "http://localhost:4100"
 * @returns {Record<string, string>}
 */
export function settingsForStandIn(url) {
  return {
    ENVIRONMENT: 'dev',
    SCHEME: 'dozara',
    API_CORE_URL: `${url}/api/`,
    IDENTITY_URL: `${url}/identity`,
    SITE_URL: `${url}/site/`,
    SIGNAL_R_URL: `${url}/signalr-core`,
    CUSTOMER_PORTAL_URL: `${url}/portal`,
    SUPPORT_PHONE_NUMBER: '+1 555 0100',
    TELEMETRY_SAMPLE_RATIO: '1',
  };
}
