-- A kind, its style and the level of the house: 'Bed_01_03_Lv2'.
Recipe '(%a+)_01_(%d+)_Lv(%d)' 'models/furniture/Piece'
Recipe '(%a+)_01_(%d+)_Sample' 'models/furniture/Sample'

-- What the story's scenes set up.
Recipe 'Fn_npc_(0%d)_01' 'story/props/Keepers'
Recipe 'Fn_npc_(1[56])_01' 'story/props/Keepers'
Recipe 'Fn_(nsi_01_02)' 'story/props/Keepers'
Recipe 'Fn_(ncp_01_0[23])' 'story/props/Keepers'
Recipe 'Fn_npc_(1[0-4])_01' 'story/props/LastChapters'

-- What the scenes of courtship set up.
Recipe 'Fn_npc_(1[789])_01' 'models/furniture/Keepsake'
Recipe 'Fn_npc_(2[0-4])_01' 'models/furniture/Keepsake'
Recipe 'Fn_nsi_(03_0%d)' 'models/furniture/Keepsake'
Recipe 'Fn_nsi_(02_02)' 'models/furniture/Keepsake'
Recipe 'Fn_(nsp_02_01)' 'models/furniture/Keepsake'
Recipe '(Wed)_01_01' 'models/furniture/Keepsake'
