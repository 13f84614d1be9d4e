// The pages of the pilots' handbook.
