Object 'GrassCutActionController' { GrassCutActionController {} }
