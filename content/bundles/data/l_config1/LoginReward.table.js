// Rewards for logging in day after day.
