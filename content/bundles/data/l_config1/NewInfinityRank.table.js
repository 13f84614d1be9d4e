// The weekly reward for a place on the ladder's leaderboard.
