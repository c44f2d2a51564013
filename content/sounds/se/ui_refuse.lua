-- That doesn't work now. No reproach.
Sound { level = -33, Run(Marimba, 0.09, { "D4", "D4" }) }
