// A row of the table "PlayerRankUp".
