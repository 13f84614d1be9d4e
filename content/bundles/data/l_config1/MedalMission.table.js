// A row of the table "MedalMission".
