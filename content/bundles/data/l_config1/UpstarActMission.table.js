// A task of the activity around a ship's stars.
