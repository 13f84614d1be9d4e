// What opens the ship's slots.
