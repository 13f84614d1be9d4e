// Activities around raising a ship's stars.
