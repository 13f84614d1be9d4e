// Achievements and their rewards.
