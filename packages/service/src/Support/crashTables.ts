export const CRASH_TABLES = `
  -- Failures of the app on people's devices: each once, with the report that came last.
  CREATE TABLE crash_reports (
    message TEXT NOT NULL,
    platform TEXT NOT NULL,
    version TEXT NOT NULL,
    count INTEGER NOT NULL DEFAULT 1,
    first_at INTEGER NOT NULL,
    last_at INTEGER NOT NULL,
    report TEXT NOT NULL,
    PRIMARY KEY (message, platform, version)
  ) STRICT;
  CREATE INDEX crash_reports_by_time ON crash_reports (last_at);
`
