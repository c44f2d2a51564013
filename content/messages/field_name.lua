-- Places of the world.

Text 'PC_Ranch_Name' { '{p_ranch} Farm', 'Hof {p_ranch}' }
