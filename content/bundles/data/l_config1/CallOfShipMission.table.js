// Missions of the activity that calls a ship.
