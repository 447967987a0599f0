/**
 * In a browser the gateway defaults to the page's own origin.
 */
export const defaultGatewayUrl = () => location.origin;
