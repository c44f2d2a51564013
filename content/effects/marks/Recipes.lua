Recipe '(%a+)_(Picture)' 'effects/marks/Drawings'
Recipe '(%a+)_(Material)' 'effects/marks/Drawings'
