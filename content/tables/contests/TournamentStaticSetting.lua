Row 'setting' { finish_timeup_time = 1.2 }
