Object 'EF_STARUP_UI_01' { layer = 'UI', Include('effects/Stardust').OnScreen(1) }
