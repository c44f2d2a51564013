Object 'EF_STARHEADUP_02' { Include('effects/Stardust').Overhead(2) }
