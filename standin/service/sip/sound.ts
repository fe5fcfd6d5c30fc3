import { randomUUID } from 'node:crypto';
import { createSocket, type RemoteInfo, type Socket } from 'node:dgram';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';
import { answerBinding, readBindingRequest } from './stun.ts';

/** Not every system lets a browser that has a network reach this machine's loopback address. */
const findOwnAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((network) => network?.family === 'IPv4' && !network.internal)?.address ?? '127.0.0.1';

async function openSocket(): Promise<Socket> {
  const socket = createSocket('udp4');
  socket.bind(0, findOwnAddress());
  await once(socket, 'listening');
  return socket;
}

/** A STUN server, so that browsers need not wait for a reflexive candidate before a call is set up. */
export async function startAddressServer() {
  const socket = await openSocket();
  socket.on('message', (message, { address, port }) => {
    const request = readBindingRequest(message);
    // Browsers drop a candidate that they already have, so the answer names another address, as a router's would be.
    if (request) socket.send(answerBinding(request, { address: '127.0.0.1', port }), port, address);
  });
  const { address, port } = socket.address();
  return { url: `stun:${address}:${port}`, close: () => socket.close() };
}

/**
 * The media port of one phone: it receives the phone's sound, and sends it the peer's. The two encrypt their sound for
 * each other, so it passes here unread.
 */
export class SoundPort {
  partner?: SoundPort;
  readonly name = randomUUID();
  readonly password = randomUUID().replaceAll('-', '');
  readonly address: AddressInfo;
  readonly #socket: Socket;
  #phone?: RemoteInfo;

  private constructor(socket: Socket) {
    this.#socket = socket;
    this.address = socket.address();
    socket.on('message', (message, sender) => this.#receive(message, sender));
  }

  static async open(): Promise<SoundPort> {
    return new SoundPort(await openSocket());
  }

  close(): void {
    if (this.partner?.partner === this) this.partner.partner = undefined;
    this.partner = undefined;
    this.#phone = undefined;
    this.#socket.close();
  }

  #receive(message: Buffer, sender: RemoteInfo): void {
    const request = readBindingRequest(message);
    if (!request) {
      this.partner?.send(message);
    } else if (request.username?.startsWith(`${this.name}:`)) {
      this.#phone = sender;
      this.#socket.send(answerBinding(request, sender, this.password), sender.port, sender.address);
    }
  }

  send(message: Buffer): void {
    if (this.#phone) this.#socket.send(message, this.#phone.port, this.#phone.address);
  }
}
