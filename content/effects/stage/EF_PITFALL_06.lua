Include 'effects/Pit' (6)
