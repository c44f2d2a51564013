local e = require 'shared/Events'

Row 'com_shop_peddller_01' (e.Touch { 'Daily/Shop', name = 'ACTION_SHOP' })
