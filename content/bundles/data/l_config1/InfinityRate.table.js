// Missions from which an infinite wave can borrow its enemies.
