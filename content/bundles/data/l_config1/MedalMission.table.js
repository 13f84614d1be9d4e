// Missions of the medal pass.
