// A row of the table "MedalTime".
