export const EXPORT_TABLES = `
  -- Decks as files to download. Each lies in the data folder under its key, which is also part of its address.
  CREATE TABLE exports (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    key TEXT NOT NULL UNIQUE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    deck_id INTEGER NOT NULL,
    -- "csv" or "ofc".
    format TEXT NOT NULL,
    file_name TEXT NOT NULL,
    has_progress INTEGER NOT NULL DEFAULT 0,
    -- Who gets the link; null for a file that the app fetches at once.
    email TEXT,
    language TEXT,
    -- Where the service was reached, for the link.
    address TEXT NOT NULL,
    -- "running", "done" or "failed".
    status TEXT NOT NULL DEFAULT 'running',
    -- Unix seconds of the real clock.
    expires_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX exports_by_user ON exports (user_id);
`
