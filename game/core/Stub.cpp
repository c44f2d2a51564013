// Defines a single global integer, which starts at zero.
int gameStub;
