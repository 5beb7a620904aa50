export const REQUEST_TABLES = `
  CREATE TABLE settings (
    name TEXT PRIMARY KEY,
    value TEXT NOT NULL
  ) STRICT, WITHOUT ROWID;

  -- Answers of the last minutes, for requests that come again because their answer was lost.
  CREATE TABLE answered_requests (
    key TEXT PRIMARY KEY,
    answered_at INTEGER NOT NULL,
    status INTEGER NOT NULL,
    body TEXT NOT NULL,
    is_user_changed INTEGER NOT NULL
  ) STRICT, WITHOUT ROWID;
  CREATE INDEX answered_requests_by_time ON answered_requests (answered_at);
`

export const ANSWER_LIFETIMES = `
  DELETE FROM answered_requests;
  ALTER TABLE answered_requests RENAME COLUMN answered_at TO kept_until;
`
