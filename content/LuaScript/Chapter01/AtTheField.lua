-- The player has found the turnips.
local play = require 'Play'

function main() play.Tip 'Crop_004' end
