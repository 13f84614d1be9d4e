// The shop of the activity that calls a ship.
