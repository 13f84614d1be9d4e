// Missions of a player's first seven days.
