// An activity around raising a ship's stars.
