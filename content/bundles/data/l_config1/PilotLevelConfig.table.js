// What a pilot's level asks for and gives.
