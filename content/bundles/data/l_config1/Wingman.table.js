// A row of the table "Wingman".
