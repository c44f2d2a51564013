-- The families of animals as their movements know them: how long the legs are in metres, and the speeds in metres a
-- second that their walk and their run are made for.
local cattle, sheep, hen = { legs = 0.5, walk = 0.7, run = 2.6 },
	{ legs = 0.3, walk = 0.6, run = 2.4 },
	{ legs = 0.16, walk = 0.5, run = 1.8, isBird = true }
local horse, dog, cat =
	{ legs = 0.68, walk = 1.2, run = 5.5 }, { legs = 0.26, walk = 0.9, run = 3.6 }, { legs = 0.18, walk = 0.7, run = 3 }

return {
	Cow = cattle, Caf = cattle, Sep = sheep, Ser = sheep, Lam = sheep, Ckn = hen, Slk = hen, Cik = hen, Sck = hen,
	Hrs = horse, Unc = horse, Dog = dog, Cgi = { legs = 0.15, walk = 0.8, run = 3.2 }, Cat = cat, Bct = cat,
	Bir = { legs = 0.16, walk = 2.5, run = 4, isBird = true, flies = true },
}
