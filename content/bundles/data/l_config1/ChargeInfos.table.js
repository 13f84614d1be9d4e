// Offers that are paid with money.
