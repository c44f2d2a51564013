local kit = Include 'ui/Kit'

Object 'ItemBag' { kit.Fill(), ItemBagMenuManager {} }
