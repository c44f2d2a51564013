Object 'NpcSchedule' {}
