// The waves of the open-ended modes and of battles between players.
