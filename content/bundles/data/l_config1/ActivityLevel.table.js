// Boxes for the activity of a day.
