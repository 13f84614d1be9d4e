// Rewards for many turns of the lucky wheel.
