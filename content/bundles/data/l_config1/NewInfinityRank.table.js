// The weekly rewards of the ladder's leaderboard.
