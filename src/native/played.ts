// A real phone plays nothing.
export {};
