// Missions of the piece activity.
