-- As a game starts. Each run remembers its own from here on.
DebugGameParam {}
