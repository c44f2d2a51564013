-- A tool that meets only air.
Sound { level = -36, Sweep(0.24, { 350, 1100, 500 }) }
