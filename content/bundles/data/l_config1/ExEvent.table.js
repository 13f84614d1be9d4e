// A row of the table "ExEvent".
