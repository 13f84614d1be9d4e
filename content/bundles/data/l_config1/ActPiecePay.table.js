// Paid steps of the piece activity.
