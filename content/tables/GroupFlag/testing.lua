-- A test game begins without the story's first scene, and so without all that follow from it.
Row 'TestMode' { name = 'A test game', flag_list = { 408 } }
