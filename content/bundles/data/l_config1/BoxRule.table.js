// What a box shows about its chances.
