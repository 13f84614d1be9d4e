// All activities, with their times and conditions.
