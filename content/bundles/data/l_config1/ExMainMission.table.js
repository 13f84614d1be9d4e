// A row of the table "ExMainMission".
