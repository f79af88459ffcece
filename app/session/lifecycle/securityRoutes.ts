const SECURITY_ROUTES = new Set([
  'EnhancedSecurityInfoEntry',
  'EnhancedSecurityPicker',
  'CreatePin',
  'ConfirmPin',
]);

/** Nothing but a passed check, or a sign-out, leads away from these. */
export function isSecurityRoute(routeName: string | undefined): boolean {
  return routeName !== undefined && SECURITY_ROUTES.has(routeName);
}
