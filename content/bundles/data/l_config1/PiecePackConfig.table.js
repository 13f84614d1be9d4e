// Packs with plans of ships.
