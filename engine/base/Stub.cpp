// Defines one zero-initialized global integer with external linkage, without any functions.
int engineStub;
