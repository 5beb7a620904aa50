/**
 * Which notes show a picture, kept by triggers. A picture stays for as long as one of them does, even when the user who
 * uploaded it deletes their account.
 */
export const PICTURE_TABLES = `
  CREATE TABLE note_pictures (
    note_id INTEGER NOT NULL REFERENCES notes (id) ON DELETE CASCADE,
    picture_id INTEGER NOT NULL REFERENCES pictures (id) ON DELETE CASCADE,
    PRIMARY KEY (note_id, picture_id)
  ) STRICT, WITHOUT ROWID;
  CREATE INDEX note_pictures_by_picture ON note_pictures (picture_id);

  -- As attachments, and by their address in text that was copied from a card.
  CREATE VIEW shown_pictures AS
    SELECT notes.id AS note_id, pictures.id AS picture_id
    FROM notes CROSS JOIN json_each(notes.attachments) AS field CROSS JOIN json_each(field.value) AS attachment
      CROSS JOIN pictures ON pictures.id = attachment.value ->> 'id'
    UNION
    SELECT notes.id, pictures.id
    FROM notes CROSS JOIN pictures
    WHERE instr(notes.fields, '/api/pictures/') AND instr(notes.fields, pictures.key);
  INSERT INTO note_pictures SELECT * FROM shown_pictures;

  CREATE TRIGGER note_added AFTER INSERT ON notes BEGIN
    INSERT INTO note_pictures SELECT * FROM shown_pictures WHERE note_id = NEW.id;
  END;
  CREATE TRIGGER note_edited AFTER UPDATE OF fields, attachments ON notes BEGIN
    DELETE FROM note_pictures WHERE note_id = NEW.id;
    INSERT INTO note_pictures SELECT * FROM shown_pictures WHERE note_id = NEW.id;
  END;
  CREATE TRIGGER user_removed BEFORE DELETE ON users BEGIN
    UPDATE pictures SET user_id = heir.id
    FROM (
      SELECT picture_id, min(decks.owner_id) AS id
      FROM pictures AS own
        CROSS JOIN note_pictures ON note_pictures.picture_id = own.id
        CROSS JOIN notes ON notes.id = note_pictures.note_id
        CROSS JOIN decks ON decks.id = notes.deck_id
      WHERE own.user_id = OLD.id AND decks.owner_id <> OLD.id
      GROUP BY picture_id
    ) AS heir
    WHERE pictures.id = heir.picture_id;
  END;
`

/**
 * Finds the pictures of a text by the keys in it. Before, every note with such an address was compared with all
 * pictures, which made the import of a deck with sounds slow.
 */
export const PICTURE_LINKS = `
  DROP VIEW shown_pictures;
  CREATE VIEW shown_pictures AS
    SELECT notes.id AS note_id, pictures.id AS picture_id
    FROM notes CROSS JOIN json_each(notes.attachments) AS field CROSS JOIN json_each(field.value) AS attachment
      CROSS JOIN pictures ON pictures.id = attachment.value ->> 'id'
    UNION
    -- The text is cut at each address, as a list whose parts begin with the key.
    SELECT notes.id, pictures.id
    FROM notes
      CROSS JOIN json_each('[' || replace(json_quote(notes.fields), '/api/pictures/', '","') || ']') AS part
      CROSS JOIN pictures ON pictures.key = substr(part.value, 1, instr(part.value || '.', '.') - 1)
    WHERE instr(notes.fields, '/api/pictures/');
`
