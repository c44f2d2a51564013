Recipe 'Sed_01_01' 'models/items/SeedPacket'
Recipe '%a%a%a_%d%d_%d%d' 'models/crops/Crop'
Recipe '%a%a%a_01_04_Giant' 'models/crops/Crop'
