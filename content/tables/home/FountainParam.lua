Row 'Fountain' { bag_expansion = 6, bag_expansion_time_before = 0.4, bag_expansion_time_after = 1.4 }
