-- The villagers' soil, all year round.
Swatch { '#7A5539' }
