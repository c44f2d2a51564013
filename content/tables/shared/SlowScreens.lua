-- The screens that take the longest to make. They are made at the start and kept, or the game would halt when they open.
return {
	'CookSet', 'CraftSet', 'DeliveryboxMenu', 'DeliverySelectSet', 'DressUp', 'FeedingMenu', 'FurnitureCustomize',
	'HonestyboxMenu', 'ShopSet',
}
