// Phones have all code installed with the app.
export {};
