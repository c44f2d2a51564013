Include 'effects/Pit' (4)
