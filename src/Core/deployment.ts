/**
 * Settings that the client shares with its servers. A deployment changes them before the game starts; the defaults are
 * for running everything on one machine.
 */
export const deployment = {
  /** Base addresses of the login centre: scheme, host and port. */
  serverHosts: ['http://localhost:8080'],
  /** The event log's address; the name of each event follows it. */
  logUrl: 'http://localhost:8080/api/',
  /** The publisher of the phone app runs services of its own. */
  publisher: {
    loginUrl: 'http://localhost:8080/api/login',
    logUrl: 'http://localhost:8080/api/',
    productCode: '',
    productKey: '',
  },
  /** Shown below the login on the web page: who makes the game, and the copyright notice. */
  company: 'Velmora Studio',
  copyright: '© 2026 Velmora',
  /** Signs the requests to the login centre and the event log. */
  clientKey: '5d0c7b1e94f24a3f8e6b2a9d317c60f5',
  /** The modulus of the packet scrambler. */
  scrambleModulus: 65521,
};
