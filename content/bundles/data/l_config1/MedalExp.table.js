// A row of the table "MedalExp".
