// The rules of the races against four bots.
