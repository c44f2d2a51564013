-- The sun shines until the first chapter is done.
Row 'Default' { ProbabilityCondition = { { prob_set = 'Default_01', flag = 201 }, { prob_set = 'Sunny_Only' } } }
