// A row of the table "PlayerAvatar".
