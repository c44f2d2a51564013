BootOption { bootInitialize = true, enableEnvironment = true }
