Object 'EF_STARHEADUP_03' { Include('effects/Stardust').Overhead(3) }
