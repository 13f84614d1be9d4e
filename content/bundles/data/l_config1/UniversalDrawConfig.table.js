// Draws that share one screen.
