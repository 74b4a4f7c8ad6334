const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

/** For an id that comes from an address: the database answers a malformed one with an error, not with no rows. */
export const eId = (texto: string): boolean => UUID.test(texto);
