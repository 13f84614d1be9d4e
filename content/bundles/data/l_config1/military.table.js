// A row of the table "military".
