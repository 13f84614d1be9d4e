// The military ranks.
