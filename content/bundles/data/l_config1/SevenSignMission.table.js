// A row of the table "SevenSignMission".
