// The rules of one race against four bots.
