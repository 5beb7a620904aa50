/** A step of the database's migrations; it needs the tables `users`, `decks` and `notes`. */
export const GENERATION_TABLES = `
  -- Cards that are made while their user looks through the first ones.
  -- While it runs, a row in "jobs" lists its deck with the status "making".
  CREATE TABLE card_streams (
    id TEXT PRIMARY KEY,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    deck_id INTEGER NOT NULL REFERENCES decks (id) ON DELETE CASCADE,
    job_id INTEGER NOT NULL,
    -- What to make cards from, as JSON. Emptied when the stream is over.
    request TEXT NOT NULL,
    is_running INTEGER NOT NULL DEFAULT 1,
    created_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX card_streams_by_user ON card_streams (user_id);
  CREATE INDEX card_streams_by_deck ON card_streams (deck_id);

  CREATE TABLE card_stream_notes (
    note_id INTEGER PRIMARY KEY REFERENCES notes (id) ON DELETE CASCADE,
    stream_id TEXT NOT NULL REFERENCES card_streams (id) ON DELETE CASCADE
  ) STRICT;
  CREATE INDEX card_stream_notes_by_stream ON card_stream_notes (stream_id);

  -- Tasks by which people have their notes rewritten. Of a ready-made one only what the user changed stands here.
  CREATE TABLE note_templates (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    ready_made TEXT,
    name TEXT,
    prompt TEXT,
    is_deleted INTEGER NOT NULL DEFAULT 0,
    UNIQUE (user_id, ready_made)
  ) STRICT;
`

/** Texts of megabytes in a column of their own, last in the row: within JSON, each reading and writing took a while. */
export const STREAM_TEXTS = `
  ALTER TABLE card_streams ADD COLUMN text TEXT NOT NULL DEFAULT '';
  UPDATE card_streams SET text = request ->> 'text', request = json_remove(request, '$.text') WHERE request <> '';
`
