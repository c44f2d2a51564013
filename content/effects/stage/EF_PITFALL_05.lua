Include 'effects/Pit' (5)
