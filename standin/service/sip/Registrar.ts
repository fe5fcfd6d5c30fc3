import { EventEmitter, on } from 'node:events';
import type { Logins } from './logins.ts';
import { getHeader, getHeaders, readAddress, readParameter, readUser } from './message.ts';
import type { ReceivedRequest, SipConnection } from './SipConnection.ts';

/** Where a user can be called. */
export interface Binding {
  connection: SipConnection;
  /** The Contact header as the phone wrote it, with its parameters. */
  contact: string;
  expiresAt: number;
}

/** Knows where each user can be called. Emits "registered" with the user. */
export class Registrar extends EventEmitter<{ registered: [user: string] }> {
  /** In seconds. Phones that ask for more have to renew their registration sooner. */
  longestRegistration = 600;
  readonly #bindings = new Map<string, Binding[]>();
  readonly #logins: Logins;

  constructor(logins: Logins) {
    super();
    this.#logins = logins;
  }

  register(request: ReceivedRequest) {
    const user = this.#logins.findUser(request);
    if (!user) return request.reply(401, { headers: [this.#logins.challenge] });
    if (user !== readUser(readAddress(getHeader(request, 'To')))) return request.reply(403);

    const contacts = getHeaders(request, 'Contact');
    const renewed = contacts.filter((contact) => contact !== '*').map((contact) => this.#bind(request, contact));
    const isReplaced = (binding: Binding) =>
      contacts.includes('*') || renewed.some(({ contact }) => readAddress(contact) === readAddress(binding.contact));
    const kept = this.#find(user).filter((binding) => !isReplaced(binding));
    const bindings = [...renewed, ...kept].filter(isCurrent);
    this.#bindings.set(user, bindings);

    request.reply(200, {
      headers: bindings.map(({ contact, expiresAt }) => [
        'Contact',
        `${contact.replace(/;\s*expires=\d*/i, '')};expires=${Math.ceil((expiresAt - Date.now()) / 1000)}`,
      ]),
    });
    if (renewed.some(isCurrent)) this.emit('registered', user);
  }

  /** Where the user registered last. */
  find(user: string): Binding | undefined {
    return this.#find(user)[0];
  }

  /** Waits for a user who is about to register. */
  async expect(user: string, signal: AbortSignal): Promise<Binding | undefined> {
    try {
      for await (const _registered of on(this, 'registered', { signal })) {
        const binding = this.find(user);
        if (binding) return binding;
      }
    } catch {
      // The user did not come in time.
    }
    return undefined;
  }

  /** Whether the user has ever been here. */
  knows(user: string): boolean {
    return this.#bindings.has(user);
  }

  isRegistered(connection: SipConnection): boolean {
    return [...this.#bindings.values()].flat().some((binding) => binding.connection === connection);
  }

  forget(connection: SipConnection): void {
    for (const [user, bindings] of this.#bindings) {
      this.#bindings.set(
        user,
        bindings.filter((binding) => binding.connection !== connection),
      );
    }
  }

  #find(user: string): Binding[] {
    return (this.#bindings.get(user) ?? []).filter(isCurrent);
  }

  #bind(request: ReceivedRequest, contact: string): Binding {
    const wanted = readParameter(contact, 'expires') || getHeader(request, 'Expires') || this.longestRegistration;
    const seconds = Math.min(Number(wanted), this.longestRegistration);
    return { connection: request.connection, contact, expiresAt: Date.now() + seconds * 1000 };
  }
}

const isCurrent = ({ expiresAt }: Binding) => expiresAt > Date.now();
