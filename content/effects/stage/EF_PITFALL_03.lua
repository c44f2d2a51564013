Include 'effects/Pit' (3)
