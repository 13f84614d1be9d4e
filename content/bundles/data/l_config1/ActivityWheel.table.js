// A row of the table "ActivityWheel".
