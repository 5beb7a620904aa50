export const ACCOUNT_TABLES = `
  CREATE TABLE users (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    analytics_id TEXT NOT NULL UNIQUE,
    email TEXT UNIQUE COLLATE NOCASE,
    -- "salt:hash", both hexadecimal.
    password_hash TEXT,
    name TEXT,
    username TEXT NOT NULL UNIQUE COLLATE NOCASE,
    about TEXT,
    avatar_dark TEXT NOT NULL,
    avatar_light TEXT NOT NULL,
    avatar_url TEXT,
    -- Minutes from local time to UTC: -120 in UTC+2.
    timezone_offset INTEGER NOT NULL DEFAULT 0,
    experiments TEXT NOT NULL DEFAULT '{}',
    onboarding_data TEXT,
    -- The user's day on which the streak was celebrated last.
    streak_shown_day TEXT,
    cards_created INTEGER NOT NULL DEFAULT 0,
    cards_studied INTEGER NOT NULL DEFAULT 0,
    created_at INTEGER NOT NULL
  ) STRICT;

  CREATE TABLE linked_providers (
    provider TEXT NOT NULL,
    subject TEXT NOT NULL,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    linked_at INTEGER NOT NULL,
    PRIMARY KEY (provider, subject),
    UNIQUE (user_id, provider)
  ) STRICT, WITHOUT ROWID;

  -- Devices on which a user was signed in: they may ask for a lost account.
  CREATE TABLE user_devices (
    device_id TEXT NOT NULL,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    seen_at INTEGER NOT NULL,
    PRIMARY KEY (device_id, user_id)
  ) STRICT, WITHOUT ROWID;

  CREATE TABLE password_resets (
    -- The token itself is only in the mail.
    token_hash TEXT PRIMARY KEY,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    expires_at INTEGER NOT NULL
  ) STRICT, WITHOUT ROWID;

  CREATE TABLE push_devices (
    device_id TEXT PRIMARY KEY,
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    push_token TEXT NOT NULL,
    os TEXT NOT NULL
  ) STRICT, WITHOUT ROWID;

  CREATE TABLE shown_events (
    user_id INTEGER NOT NULL REFERENCES users (id) ON DELETE CASCADE,
    event TEXT NOT NULL,
    PRIMARY KEY (user_id, event)
  ) STRICT, WITHOUT ROWID;
`

const INVISIBLE_SIGNS = [
  0xad, 0x200b, 0x200c, 0x200d, 0x200e, 0x200f, 0x202a, 0x202b, 0x202c, 0x202d, 0x202e, 0x2060, 0x2066,
  0x2067, 0x2068, 0x2069, 0xfeff,
]

/** Copied addresses used to keep the invisible signs in them, and could not be typed at the next sign-in. */
export const BARE_ADDRESSES = INVISIBLE_SIGNS.map(
  sign =>
    `UPDATE OR IGNORE users SET email = replace(email, char(${sign}), '') WHERE instr(email, char(${sign}));`,
).join('\n')
