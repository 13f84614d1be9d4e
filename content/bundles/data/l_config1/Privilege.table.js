// A row of the table "Privilege".
