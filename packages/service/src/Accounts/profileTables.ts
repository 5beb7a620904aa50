export const PROFILE_TABLES = `
  -- Lost accounts that the user was offered last, and may take back.
  CREATE TABLE restore_offers (
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    candidate_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    PRIMARY KEY (user_id, candidate_id)
  ) STRICT, WITHOUT ROWID;
  CREATE INDEX restore_offers_by_candidate ON restore_offers (candidate_id);

  CREATE TABLE social_links (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    provider_id INTEGER NOT NULL,
    display_name TEXT,
    link_data TEXT NOT NULL
  ) STRICT;
  CREATE INDEX social_links_by_user ON social_links (user_id);

  CREATE TABLE app_ratings (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    feedback_type TEXT NOT NULL,
    prefix TEXT NOT NULL,
    text TEXT,
    created_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX app_ratings_by_user ON app_ratings (user_id);
`
