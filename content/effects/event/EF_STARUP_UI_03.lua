Object 'EF_STARUP_UI_03' { layer = 'UI', Include('effects/Stardust').OnScreen(3) }
