// Packs of a day.
