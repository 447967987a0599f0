import type { WebSocket } from 'ws';

/** Hears the JSON greetings of the app's sockets and answers their heartbeat. Nonsense ends the socket. */
export function onGreeting<Greeting>(socket: WebSocket, hear: (greeting: Greeting) => void) {
  socket.on('message', data => {
    if (String(data) === 'ping') return socket.send('pong');
    try {
      hear(JSON.parse(String(data)));
    } catch {
      socket.close();
    }
  });
}
