import type { Booking } from '@/rules/records/booking';
import type { AccountName } from './people';
import type { Row, Sql } from './sql';

/** Fresh people, and a paid booking between them. */
export type Scene = { client: { id: string }; therapist: { id: string }; booking: Booking };

type Party = 'cliente' | 'massagista' | 'either';

type Table = {
  kind: 'table';
  name: string;
  readers: 'everyone' | 'users' | 'owner' | 'nobody';
  owner?: AccountName;
  /** All that a signed-in user is granted, as in "insert(a, b) update(c) delete" or "insert". */
  writes?: string;
  /** A row to add for the scene's owner, when the seeded account of that name has none. */
  row?: (scene: Scene) => Row;
  /** The same for a view, which takes no rows itself. */
  arrange?: Arrange;
};

type Procedure = { kind: 'procedure'; name: string; callers: 'everyone' | 'users' | 'nobody' };
type Bucket = { kind: 'bucket'; name: string; rule: 'public' | 'private' | 'drop-box' };
type Endpoint = { kind: 'endpoint'; name: string } & (
  | { callers: 'everyone' | 'users' | 'admins'; request?: Request; by: 'cliente' | 'massagista' }
  | { callers: 'party'; owner: Party; body: (scene: Scene) => object; arrange?: Arrange }
);

type Arrange = (scene: Scene, sql: Sql) => Promise<unknown>;

/** Adds what a write needs to go through, and gives its body. */
type Request = (scene: Scene, sql: Sql) => object | Promise<object>;

/** Who may reach one object of the backend. `server/access.test.ts` holds the backend to it. */
export type Access = Table | Procedure | Bucket | Endpoint;

type Writes = Pick<Table, 'writes' | 'row' | 'arrange'>;

// Tables and views.
export const publicRows = (name: string): Access => ({ kind: 'table', name, readers: 'everyone' });
export const signedInRows = (name: string): Access => ({ kind: 'table', name, readers: 'users' });
export const ownRows = (name: string, owner: AccountName, more?: Writes): Access => ({
  kind: 'table',
  name,
  readers: 'owner',
  owner,
  ...more,
});
export const hiddenRows = (name: string, more?: Writes): Access => ({
  kind: 'table',
  name,
  readers: 'nobody',
  ...more,
});

export const procedure = (name: string, callers: Procedure['callers']): Access => ({
  kind: 'procedure',
  name,
  callers,
});

/** Users write in their own folder of a public or private bucket; a drop box takes anyone's file. */
export const bucket = (name: string, rule: Bucket['rule']): Access => ({ kind: 'bucket', name, rule });

/** `name` is the method and the path: "POST /api/locale". A write has a `request` that the server accepts. */
export const endpoint = (
  name: string,
  callers: 'everyone' | 'users' | 'admins',
  request?: Request,
  by: 'cliente' | 'massagista' = 'cliente',
): Access => ({ kind: 'endpoint', name, callers, request, by });

/**
 * An endpoint that acts on a booking: all but its owner get a 403 or a 404 for the owner's valid body. `arrange` brings
 * the paid booking into a state that it accepts.
 */
export const bookingEndpoint = (
  name: string,
  owner: Party,
  body: (scene: Scene) => object = ({ booking }) => ({ bookingId: booking.id }),
  arrange?: Arrange,
): Access => ({ kind: 'endpoint', name, callers: 'party', owner, body, arrange });
