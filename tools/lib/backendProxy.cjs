// Lets the dev server answer for the local back end too: both then have one origin, as in the built app.
const { request } = require('node:http');

/** What `backend/createBackend.ts` serves beside the app. Its test controls, for this machine only, stay on their port. */
const peers =
  /^\/(shop|editor\/(api|documents)|storage|gates|payment-return|pictures|pages|remote-page|vendors|vimeo)(?![^/])/;

module.exports = (port) => (devServer) => (incoming, response, next) => {
  const { method, headers, socket } = incoming;
  // Read as the back end does: "/shop/../control" leads to the controls.
  const address = `http://localhost${incoming.url}`;
  const url = URL.canParse(address) ? new URL(address) : undefined;
  if (!url || !peers.test(url.pathname)) return devServer(incoming, response, next);
  // The dev server itself answers the whole network.
  if (!/^(::1$|(::ffff:)?127\.)/.test(socket.remoteAddress)) return response.writeHead(403).end();
  const call = request({ host: '127.0.0.1', port, path: url.pathname + url.search, method, headers }, (answer) => {
    response.writeHead(answer.statusCode, answer.headers);
    answer.pipe(response);
  });
  call.on('error', () => response.destroy());
  response.once('close', () => call.destroy());
  incoming.pipe(call);
};
