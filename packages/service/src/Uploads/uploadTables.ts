export const UPLOAD_TABLES = `
  -- Deck files on their way in. The file itself lies in the data folder under the key.
  CREATE TABLE uploads (
    key TEXT PRIMARY KEY,
    -- Proves to the import that the file belongs to the user who asked for the address.
    token TEXT NOT NULL UNIQUE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    file_name TEXT NOT NULL,
    is_complete INTEGER NOT NULL DEFAULT 0,
    -- Unix seconds of the real clock.
    expires_at INTEGER NOT NULL
  ) STRICT, WITHOUT ROWID;
  CREATE INDEX uploads_by_user ON uploads (user_id);
`
