// What the shops of the explore mode sell.
