-- What is written on the map.

-- Signs, by their rows of MapIconFacillity. That of a plain house is its owner's name.
Text 'MAP_DocRoom' { 'Otto’s wagon', 'Ottos Wagen' }
Text 'MAP_PCRoom' { 'Your house', 'Dein Haus' }
Text 'MAP_PCRanch' { 'Your barn', 'Dein Stall' }
Text 'MAP_VillageHall' { 'Village hall', 'Rathaus' }
Text 'MAP_NewspaperShop' { 'The Dellby Murmur', 'Das Dorfblatt' }
Text 'MAP_SouvenirShop' { 'The Glasshouse', 'Die Glashütte' }
Text 'MAP_FishermanRoom' { 'Eskil’s boathouse', 'Eskils Bootshaus' }
Text 'MAP_Restaurant' { 'The Long Simmer', 'Zum Langen Köcheln' }
Text 'MAP_SeedShop' { 'Tuck’s', 'Tucks Laden' }
Text 'MAP_CraftShop' { 'Plumb & Daughter', 'Plumb & Tochter' }
Text 'MAP_AnimalShop' { 'Fenn’s', 'Fenns Tiere' }
Text 'MAP_AnimalHut' { 'Fenn’s stable', 'Fenns Stall' }
Text 'MAP_FarmerRoom' { 'Osbert and Maud', 'Osbert und Maud' }
Text 'MAP_MineManagerRoom' { 'Ulf and Winnie', 'Ulf und Winnie' }
Text 'MAP_HotSpring' { 'Hot spring', 'Heiße Quelle' }
Text 'MAP_HonestyBox' { 'Honesty box', 'Hofstand' }
Text 'MAP_EvaluationTournament' { 'Today: the judging', 'Heute: Preisschau' }
Text 'MAP_FishingTournament' { 'Today: the fishing contest', 'Heute: Wettangeln' }
Text 'MAP_RidingTournament' { 'Today: the horse race', 'Heute: Pferderennen' }
Text 'MAP_SpringFestival' { 'Today: Hat Day', 'Heute: Huttag' }
Text 'MAP_SummerFestival' { 'Tonight: the Big Bang Supper', 'Heute Abend: Abendbrot mit Knall' }
Text 'MAP_AutumnFestival' { 'Today: the Weighing', 'Heute: das Große Wiegen' }
Text 'MAP_WinterFestival' { 'Tonight: Snow Neighbours', 'Heute Abend: Schneenachbarn' }
Text 'MAP_TRAVEL_HOME' { 'Home', 'Nach Hause' }

-- Places
Text 'MAP_Village' { 'Dellby', 'Dellby' }
Text 'MAP_TITLE_LINE' { 'as surveyed on foot', 'zu Fuß vermessen' }
Text 'MAP_Dell' { 'The Dell', 'Das Tal' }
Text 'MAP_Tops' { 'The Tops', 'Die Höhen' }
Text 'MAP_Strand' { 'The Strand', 'Das Ufer' }
Text 'MAP_Saucer' { 'Saucer', 'Untertasse' }
Text 'MAP_Spoons' { 'Spoons', 'Löffel' }
Text 'MAP_Kettle' { 'Kettle', 'Kessel' }
Text 'MAP_Inkwell' { 'Inkwell', 'Tintenfass' }
Text 'MAP_Tarn' { 'Tarn', 'Bergsee' }
Text 'MAP_Square' { 'Square', 'Dorfplatz' }
Text 'MAP_Green' { 'Green', 'Anger' }
Text 'MAP_HumpBridge' { 'Hump Bridge', 'Buckelbrücke' }
Text 'MAP_RopeBridge' { 'Rope Bridge', 'Seilbrücke' }
Text 'MAP_Waterfall' { 'Waterfall', 'Wasserfall' }
Text 'MAP_Jetty' { 'Jetty', 'Steg' }
Text 'MAP_Beach' { 'Beach', 'Strand' }
Text 'MAP_Paddock' { 'Paddock', 'Koppel' }
Text 'MAP_Orchard' { 'Orchard', 'Obstgarten' }
Text 'MAP_Pinewood' { 'Pinewood', 'Kiefernwald' }
Text 'MAP_FurlongPlots' { 'Furlong Plots', 'Langäcker' }
Text 'MAP_BusStop' { 'Bus Stop', 'Haltestelle' }
Text 'MAP_Arch' { 'Arch', 'Torbogen' }
Text 'MAP_RiverMouth' { 'River Mouth', 'Mündung' }

-- The mine
Text 'MAP_DOWSE' { 'Dowse', 'Aufspüren' }
