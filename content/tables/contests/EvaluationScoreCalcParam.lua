-- Beginners meet rivals who bring the humblest thing that suits; later they bring the finest.
Row 'Level1' { quality = 1, max_or_min = 0 }
Row 'Level2' { quality = 1, max_or_min = 1 }
Row 'Level3' { quality = 3, max_or_min = 1 }
