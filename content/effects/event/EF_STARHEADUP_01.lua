Object 'EF_STARHEADUP_01' { Include('effects/Stardust').Overhead(1) }
