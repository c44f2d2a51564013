Row 'Default' { ProbabilityCondition = { { prob_set = 'Default_01' } } }
