Object 'EF_STARUP_UI_02' { layer = 'UI', Include('effects/Stardust').OnScreen(2) }
