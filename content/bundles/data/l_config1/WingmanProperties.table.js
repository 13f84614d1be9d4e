// What a wingman's level adds.
