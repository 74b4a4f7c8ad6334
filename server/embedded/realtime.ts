import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';

export type Realtime = ReturnType<typeof createRealtime>;

type BroadcastConfig = { self?: boolean; ack?: boolean };
type Body = {
  event?: string;
  payload?: unknown;
  config?: { private?: boolean; broadcast?: BroadcastConfig };
};
type Frame = [joinRef: unknown, ref: unknown, topic: string, event: string, body: Body];

const MAX_FRAME_BYTES = 256 * 1024;
const INVALID_FRAME = 1007;

/** The public broadcast channels of Supabase Realtime (Phoenix protocol 2.0.0), which lite lacks. */
export function createRealtime(apiKeys: string[]) {
  const server = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_BYTES });
  const subscriptions = new Map<WebSocket, Map<string, BroadcastConfig>>();
  const accepts = (apiKey?: string | null) => apiKeys.includes(apiKey ?? '');

  function deliver(topic: string, { event, payload }: Body, sender?: WebSocket) {
    const frame = JSON.stringify([null, null, topic, 'broadcast', { type: 'broadcast', event, payload }]);
    for (const [socket, topics] of subscriptions) {
      const config = topics.get(topic);
      if (config && (socket !== sender || config.self)) socket.send(frame);
    }
  }

  function serve(socket: WebSocket) {
    const topics = new Map<string, BroadcastConfig>();
    subscriptions.set(socket, topics);

    function receive([joinRef, ref, topic, event, body]: Frame) {
      const reply = (status: 'ok' | 'error') =>
        socket.send(JSON.stringify([joinRef, ref, topic, 'phx_reply', { status, response: {} }]));

      switch (event) {
        case 'heartbeat':
          return reply('ok');
        case 'phx_join':
          if (body.config?.private) return reply('error');
          topics.set(topic, body.config?.broadcast ?? {});
          return reply('ok');
        case 'phx_leave':
          topics.delete(topic);
          return reply('ok');
        case 'broadcast':
          if (topics.has(topic)) deliver(topic, body, socket);
          if (topics.get(topic)?.ack) reply('ok');
      }
    }

    socket.on('close', () => subscriptions.delete(socket));
    socket.on('error', () => socket.terminate());
    socket.on('message', (data: Buffer, isBinary) => {
      try {
        receive(isBinary ? decodeBroadcast(data) : JSON.parse(data.toString()));
      } catch {
        socket.close(INVALID_FRAME);
      }
    });
  }

  return {
    accepts,
    broadcast(topic: string, event: string, payload: unknown = {}) {
      deliver(`realtime:${topic}`, { event, payload });
    },
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const url = URL.parse(request.url ?? '', 'http://localhost');
      const isOurs = url?.pathname === '/realtime/v1/websocket' && accepts(url.searchParams.get('apikey'));
      if (isOurs) server.handleUpgrade(request, socket, head, serve);
      else socket.destroy();
    },
    close() {
      for (const socket of subscriptions.keys()) socket.terminate();
    },
  };
}

/** A kind byte, five lengths and an encoding byte; then five strings of those lengths and the payload. */
function decodeBroadcast(bytes: Buffer): Frame {
  let offset = 7;
  const [joinRef, ref, topic = '', event] = [...bytes.subarray(1, 6)].map((length) => {
    offset += length;
    return bytes.toString('utf8', offset - length, offset);
  });
  return [joinRef, ref, topic, 'broadcast', { event, payload: JSON.parse(bytes.toString('utf8', offset)) }];
}
