/**
 * The public library. A published deck is a copy of its own in the tables of decks and notes, on no shelf: its author
 * goes on writing, and the library changes with the next approved version.
 */
export const LIBRARY_TABLES = `
  CREATE TABLE library_decks (
    -- From the sequence of all decks, so that it never names a deck on a user's shelf.
    id INTEGER PRIMARY KEY,
    author_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    -- The author's own deck. Unset for those that come with the service.
    source_id INTEGER UNIQUE REFERENCES decks (id) ON DELETE CASCADE,
    -- For a deck that comes with the service: the name of its file, and a hash of what the file holds.
    stock_key TEXT UNIQUE,
    stock_version TEXT,
    -- The approved version. Unset while the deck is not in the library.
    content_id INTEGER REFERENCES decks (id) ON DELETE SET NULL,
    name TEXT NOT NULL,
    description TEXT NOT NULL,
    category TEXT NOT NULL,
    subcategory TEXT,
    language TEXT NOT NULL,
    icon TEXT,
    speech_front TEXT,
    speech_back TEXT,
    notes_count INTEGER NOT NULL DEFAULT 0,
    cards_count INTEGER NOT NULL DEFAULT 0,
    -- People who added it, each counted once.
    downloads_count INTEGER NOT NULL DEFAULT 0,
    ratings_count INTEGER NOT NULL DEFAULT 0,
    ratings_sum INTEGER NOT NULL DEFAULT 0
  ) STRICT;
  CREATE INDEX library_decks_by_category ON library_decks (category, subcategory);
  CREATE INDEX library_decks_by_author ON library_decks (author_id);
  CREATE INDEX library_decks_by_content ON library_decks (content_id);

  CREATE VIRTUAL TABLE library_search USING fts5 (
    name, description, words,
    content = '', contentless_delete = 1, tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
  );

  CREATE TABLE library_additions (
    library_id INTEGER NOT NULL REFERENCES library_decks (id) ON DELETE CASCADE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    -- What the person had searched for. Only words of the deck itself: others will read them.
    search_query TEXT,
    added_at INTEGER NOT NULL,
    PRIMARY KEY (library_id, user_id)
  ) STRICT, WITHOUT ROWID;
  CREATE INDEX library_additions_by_user ON library_additions (user_id);
  CREATE INDEX library_additions_by_search ON library_additions (added_at) WHERE search_query IS NOT NULL;

  CREATE TABLE library_reviews (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    library_id INTEGER NOT NULL REFERENCES library_decks (id) ON DELETE CASCADE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    rating INTEGER NOT NULL,
    comment TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    UNIQUE (library_id, user_id)
  ) STRICT;
  CREATE INDEX library_reviews_by_deck ON library_reviews (library_id, created_at, id);
  CREATE INDEX library_reviews_by_user ON library_reviews (user_id);

  -- The version that waits for approval, or was approved.
  ALTER TABLE deck_revisions ADD COLUMN content_id INTEGER REFERENCES decks (id) ON DELETE SET NULL;
  CREATE INDEX deck_revisions_by_content ON deck_revisions (content_id);
  CREATE INDEX decks_by_origin ON decks (cloned_from_id, owner_id) WHERE cloned_from_id IS NOT NULL;

  CREATE TRIGGER library_deck_removed AFTER DELETE ON library_decks BEGIN
    DELETE FROM library_search WHERE rowid = OLD.id;
    DELETE FROM decks WHERE id = OLD.content_id;
  END;
  CREATE TRIGGER deck_revision_removed AFTER DELETE ON deck_revisions BEGIN
    DELETE FROM decks WHERE id = OLD.content_id;
  END;

  CREATE TRIGGER library_review_added AFTER INSERT ON library_reviews BEGIN
    UPDATE library_decks SET ratings_count = ratings_count + 1, ratings_sum = ratings_sum + NEW.rating
      WHERE id = NEW.library_id;
  END;
  CREATE TRIGGER library_review_changed AFTER UPDATE OF rating ON library_reviews BEGIN
    UPDATE library_decks SET ratings_sum = ratings_sum + NEW.rating - OLD.rating WHERE id = NEW.library_id;
  END;
  CREATE TRIGGER library_review_removed AFTER DELETE ON library_reviews BEGIN
    UPDATE library_decks SET ratings_count = ratings_count - 1, ratings_sum = ratings_sum - OLD.rating
      WHERE id = OLD.library_id;
  END;
`

/** Devices whose clock was ahead have left dates in the future, which would stay the latest until then. */
export const DATES_AHEAD = `
  UPDATE library_reviews SET created_at = unixepoch() WHERE created_at > unixepoch();
  UPDATE library_additions SET added_at = unixepoch() WHERE added_at > unixepoch();
`

/**
 * Users search for what a deck teaches, which often stands on the backs of its cards. The service fills the new index
 * beside the first requests, and reads the decks that come with it again.
 */
export const WIDER_SEARCH = `
  DROP TABLE library_search;
  CREATE VIRTUAL TABLE library_search USING fts5 (
    name, topics, description, fronts, backs,
    content = '', contentless_delete = 1, tokenize = 'unicode61 remove_diacritics 2', prefix = '1 2 3'
  );
  UPDATE library_decks SET stock_version = '' WHERE stock_key IS NOT NULL;
`

/** Reports stay when the copy of the deck that they are about is deleted. */
export const REFUSALS = `
  -- Why an administrator declined the deck or a version of it, for its author. Unset again by an approval.
  ALTER TABLE library_decks ADD COLUMN refusal TEXT;

  ALTER TABLE deck_reports RENAME TO former_deck_reports;
  CREATE TABLE deck_reports (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    deck_name TEXT NOT NULL,
    library_id INTEGER,
    user_id INTEGER REFERENCES users (id) ON DELETE SET NULL,
    text TEXT NOT NULL,
    created_at INTEGER NOT NULL
  ) STRICT;
  INSERT INTO deck_reports (id, deck_name, library_id, user_id, text, created_at)
    SELECT report.id, decks.name, decks.cloned_from_id, report.user_id, report.text, report.created_at
    FROM former_deck_reports AS report JOIN decks ON decks.id = report.deck_id;
  DROP TABLE former_deck_reports;
  CREATE INDEX deck_reports_by_user ON deck_reports (user_id);

  -- People compare these figures with the number of cards that their deck shows.
  ALTER TABLE deck_revisions RENAME COLUMN notes_count TO cards_count;
  UPDATE deck_revisions SET cards_count = (
    SELECT count(*) FROM decks JOIN notes ON notes.deck_id = decks.id JOIN cards ON cards.note_id = notes.id
    WHERE decks.root_id = deck_revisions.content_id
  ) WHERE content_id IS NOT NULL;
`

/** Removes authors' reviews of their own decks. */
export const OWN_REVIEWS = `
  DELETE FROM library_reviews
  WHERE user_id = (SELECT author_id FROM library_decks WHERE id = library_reviews.library_id);
`

/** Authors read whether their public deck was taken out, or only a new version declined. */
export const TAKEN_OUT_DECKS = `
  ALTER TABLE library_decks ADD COLUMN is_taken_out INTEGER NOT NULL DEFAULT 0;
`

/** Administrators look for a shared deck by its owner. The report stays when the deck has gone. */
export const REPORTED_DECKS = 'ALTER TABLE deck_reports ADD COLUMN deck_id INTEGER;'
