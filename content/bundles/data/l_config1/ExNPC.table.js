// A row of the table "ExNPC".
