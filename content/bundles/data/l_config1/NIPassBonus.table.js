// What holding an infinity pass adds.
