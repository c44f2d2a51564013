-- The middles of the patches that requests want mown.
return { {-18, 28}, {-56, -30}, {36, 29}, {0, -30}, {-20, -16}, {-18, -46}, {-60, 30} }
