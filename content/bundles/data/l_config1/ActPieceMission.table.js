// A row of the table "ActPieceMission".
