// What a player can answer to an event of the explore map.
