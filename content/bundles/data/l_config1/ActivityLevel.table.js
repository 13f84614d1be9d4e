// A row of the table "ActivityLevel".
