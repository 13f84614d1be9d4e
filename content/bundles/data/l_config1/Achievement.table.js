// A row of the table "Achievement".
