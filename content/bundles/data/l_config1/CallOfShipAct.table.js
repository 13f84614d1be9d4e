// Activities that call a new ship.
