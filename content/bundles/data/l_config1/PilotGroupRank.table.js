// What a crew of pilots is worth.
