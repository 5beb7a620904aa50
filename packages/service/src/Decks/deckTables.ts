/**
 * Folders, decks and who may see them. Folders and decks take their ids from one sequence, so that lists of
 * both can name their rows by id alone.
 */
export const DECK_TABLES = `
  CREATE TABLE shelf_ids (id INTEGER PRIMARY KEY AUTOINCREMENT) STRICT;

  CREATE TABLE folders (
    id INTEGER PRIMARY KEY,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    name TEXT NOT NULL,
    color TEXT NOT NULL,
    emoji TEXT,
    -- Lists show the lowest first; a new one goes before all others.
    position INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX folders_by_user ON folders (user_id, position);

  CREATE TABLE decks (
    id INTEGER PRIMARY KEY,
    owner_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    parent_id INTEGER REFERENCES decks (id) ON DELETE CASCADE,
    -- The top of its tree, itself for a root deck.
    root_id INTEGER NOT NULL REFERENCES decks (id) ON DELETE CASCADE DEFERRABLE INITIALLY DEFERRED,
    name TEXT NOT NULL,
    state TEXT NOT NULL DEFAULT 'active',
    source TEXT NOT NULL DEFAULT 'manually',
    cloned_from_id INTEGER,
    -- Among the decks of the same parent; root decks are ordered by their members instead.
    position INTEGER NOT NULL DEFAULT 0,
    algorithm_preset TEXT NOT NULL DEFAULT 'general',
    steps_in_minutes TEXT NOT NULL DEFAULT '1 15',
    easy_bonus_percent REAL NOT NULL DEFAULT 130,
    interval_modifier_percent REAL NOT NULL DEFAULT 100,
    max_interval_minutes INTEGER NOT NULL DEFAULT 525600,
    new_cards_per_day INTEGER DEFAULT 20,
    max_cards_per_day INTEGER DEFAULT 200,
    font_settings TEXT NOT NULL DEFAULT '{}',
    shuffle_cards INTEGER NOT NULL DEFAULT 0,
    tts_whole_card INTEGER NOT NULL DEFAULT 0,
    tts_autoplay INTEGER NOT NULL DEFAULT 0,
    tts_front_language TEXT,
    tts_back_language TEXT,
    sharing_enabled INTEGER NOT NULL DEFAULT 0,
    sharing_token TEXT UNIQUE,
    public_deck TEXT,
    created_at INTEGER NOT NULL,
    -- Set when its cards change, read by offline study.
    changed_at INTEGER NOT NULL DEFAULT 0
  ) STRICT;
  CREATE INDEX decks_by_parent ON decks (parent_id, position);
  CREATE INDEX decks_by_root ON decks (root_id);
  CREATE INDEX decks_by_owner ON decks (owner_id);

  -- Everybody who has a root deck on their shelf, the owner among them, with what each sets for themselves.
  CREATE TABLE deck_members (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    deck_id INTEGER NOT NULL REFERENCES decks (id) ON DELETE CASCADE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    role TEXT NOT NULL,
    state TEXT NOT NULL DEFAULT 'active',
    folder_id INTEGER REFERENCES folders (id) ON DELETE SET NULL,
    position INTEGER NOT NULL,
    UNIQUE (deck_id, user_id)
  ) STRICT;
  CREATE INDEX deck_members_by_user ON deck_members (user_id, folder_id, position);

  -- What a user sets for one deck of a tree, be it theirs or shared with them.
  CREATE TABLE deck_settings (
    deck_id INTEGER NOT NULL REFERENCES decks (id) ON DELETE CASCADE,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    card_preset_id INTEGER,
    offline_mode INTEGER NOT NULL DEFAULT 0,
    finished_count INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (deck_id, user_id)
  ) STRICT, WITHOUT ROWID;

  -- What is left of a shared deck that its owner deleted: the others still see that it was there.
  CREATE TABLE deleted_shared_decks (
    deck_id INTEGER NOT NULL,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    record TEXT NOT NULL,
    PRIMARY KEY (deck_id, user_id)
  ) STRICT, WITHOUT ROWID;

  CREATE TABLE jobs (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    kind TEXT NOT NULL,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    -- The deck that the job is listed under while it runs.
    deck_id INTEGER NOT NULL REFERENCES decks (id) ON DELETE CASCADE,
    deck_state TEXT NOT NULL,
    -- What the job has to do and how far it has come, as JSON.
    data TEXT NOT NULL,
    total INTEGER NOT NULL,
    processed INTEGER NOT NULL DEFAULT 0,
    -- "running", "done" or "failed". Done jobs stay until one poll has seen them.
    status TEXT NOT NULL DEFAULT 'running',
    created_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX jobs_by_user ON jobs (user_id);
  CREATE INDEX jobs_by_deck ON jobs (deck_id);
`
