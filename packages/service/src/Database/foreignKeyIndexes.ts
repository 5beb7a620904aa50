/**
 * Whenever a user or a deck is deleted, SQLite looks for the rows that point to it. Without an index it reads these
 * tables from end to end for that, which every guest who signs in to an account would wait for.
 */
export const FOREIGN_KEY_INDEXES = `
  CREATE INDEX user_devices_by_user ON user_devices (user_id);
  CREATE INDEX password_resets_by_user ON password_resets (user_id);
  CREATE INDEX push_devices_by_user ON push_devices (user_id);
  CREATE INDEX returned_cards_by_deck ON returned_cards (deck_id);
`
