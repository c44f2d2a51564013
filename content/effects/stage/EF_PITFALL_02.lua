Include 'effects/Pit' (2)
