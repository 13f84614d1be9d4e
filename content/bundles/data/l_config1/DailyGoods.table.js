// What the daily shop can offer.
