-- Money
Row 'Money_SE_Threshold' { int_param = 500 }  -- more than this sounds like a lot
Row 'InitialMoney' { int_param = 1000 }

-- The player's strength: steps at first, and seconds between two costs of being on one's feet
Row 'InitilaHp' { int_param = 3 }
Row 'HpCostTime' { float_param = 10 }

-- Seconds for a letter
for _, language in ipairs { 'Default', 'En', 'It', 'Fr', 'Gr', 'Sp', 'Zn' } do
	Row('TextSpeed' .. language) { float_param = 0.03 }
end

-- What achievements take
Row 'Achievement_Money_01' { int_param = 100000 }
Row 'Achievement_Money_02' { int_param = 1000000 }
Row 'Achievement_Money_HonestyBox' { int_param = 10000 }
Row 'Achievement_DeliveryNum' { int_param = 100 }
Row 'Achievement_VolunteerNum' { int_param = 10 }
Row 'Achievement_SpecialityNum' { int_param = 30 }

-- Rest on the sofa ends at
Row 'SofaNoon' { int_param = 12 }
Row 'SofaAfterNoon' { int_param = 17 }
Row 'SofaNight' { int_param = 20 }

-- Getting up: at what hour, and how rested
Row 'WakeUpParam_1' { int_param = 10, float_param = 0.4 }  -- after breaking down
Row 'WakeUpParam_2' { int_param = 10, float_param = 0.4 }  -- after a night without sleep
Row 'WakeUpParam_3' { int_param = 8, float_param = 0.7 }   -- to bed at 23,
Row 'WakeUpParam_4' { int_param = 7, float_param = 0.8 }   -- at 22,
Row 'WakeUpParam_5' { int_param = 6, float_param = 0.9 }   -- at 21,
Row 'WakeUpParam_6' { int_param = 6, float_param = 1 }     -- and earlier
Row 'WakeUpNightCry' { float_param = 0.5 }                 -- at best, when the child cried

-- Animals fade away as they go home: seconds
Row 'WaitDitherTime' { float_param = 1 }
Row 'WaitTimeVariance' { float_param = 0.3 }
Row 'DitherTime' { float_param = 1 }

-- The child's day, as hhmm
Row 'ChildFallDownProbability' { float_param = 0.1 }
Row 'ChildCryTimeMin' { int_param = 900 }
Row 'ChildCryTimeMax' { int_param = 1700 }
Row 'ChildHungryTimeMin' { int_param = 1000 }
Row 'ChildHungryTimeMax' { int_param = 1600 }
Row 'ChildFallDownTimeMin' { int_param = 1000 }
Row 'ChildFallDownTimeMax' { int_param = 1800 }
Row 'ChildWakeUpTimeBaby' { int_param = 800 }
Row 'ChildSleepTimeBaby' { int_param = 1900 }
Row 'ChildWakeUpTimeHihi' { int_param = 730 }
Row 'ChildSleepTimeHihi' { int_param = 1930 }
Row 'ChildWakeUpTimeWalk' { int_param = 700 }
Row 'ChildSleepTimeWalk' { int_param = 2000 }

-- Screens narrower than this are shown as 4:3
Row 'BoarderAspect' { float_param = 1.5 }
