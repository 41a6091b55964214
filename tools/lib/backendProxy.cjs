// Lets the dev server answer for the local back end too: both then have one origin, as in the built app.
const { request } = require('node:http');

/** What `backend/createBackend.ts` serves beside the app. Its test controls, for this machine only, stay on their port. */
const peers =
  /^\/(shop|editor\/(api|documents)|storage|gates|payment-return|pictures|pages|remote-page|vendors|vimeo)(?![^/?])/;

module.exports = (port) => (devServer) => (incoming, response, next) => {
  if (!peers.test(incoming.url)) return devServer(incoming, response, next);
  const { url: path, method, headers } = incoming;
  const call = request({ host: '127.0.0.1', port, path, method, headers }, (answer) => {
    response.writeHead(answer.statusCode, answer.headers);
    answer.pipe(response);
  });
  call.on('error', () => response.destroy());
  response.once('close', () => call.destroy());
  incoming.pipe(call);
};
