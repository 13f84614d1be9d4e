// Windows that show a loading step when they first open.
