Include 'effects/Pit' (1)
