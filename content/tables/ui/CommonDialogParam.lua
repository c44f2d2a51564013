-- Each dialog says the text DIALOG_ and its key. Most ask yes or no; these only tell.
local tells = {
	'DEV_OK', 'Authenticate_Android', 'Authenticate_iOS',
	'Animal_Release_Block', 'Option_CannotSaveLoad', 'Result_OneDay',
	'Result_Shipping_Box', 'Shop_Animal_Worning', 'Shop_Animal_Worning2',
	'Shop_Animal_Worning3', 'Craft_Cancel_Disable',
	'Cooking_Cancel_Disable', 'Feeding_NoItem', 'Feeding_Cancel_Disable',
	'Fertilizer_NoItem', 'Fertilizer_Cancel_Disable',
	'DeliveryBox_BagMax', 'DeliveryBox_BoxMax', 'HonestyBox_NotUseTime',
	'HonestyBox_Used', 'Mailbox_Get_Item_1', 'Mailbox_Get_Item_2', 'Mailbox_No_Mail', 'MovingHome_Disable',
	'MovingHome_Disable_CurrentRanch', 'Sofa_TooLate',
}
-- These end or lose something, so the cursor starts on No. The bed's starts on its second button, which saves.
local careful = {
	'Animal_Release', 'Craft_Cancel', 'Cooking_Cancel', 'Feeding_Cancel', 'Fertilizer_Cancel',
	'Retire_Tournament', 'Retire_Mine_Tournament', 'Force_Retire_Tournament',
	'Option_Modified', 'Option_Init_Settings', 'Option_GoTitle', 'DressUp_Modified', 'Confirmation_CommonQuestCancel',
	'Sleep',
}
local YES_NO, OK, REQUEST, SLEEP = 0, 1, 2, 3
local types = { Quest_Register = REQUEST, Quest_AutoRegister = REQUEST, Sleep = SLEEP }
for _, key in ipairs(tells) do
	types[key] = OK
end

local YES_BUTTON, NO_BUTTON, OK_BUTTON = 0, 1, 2
local firstChosen = {}
for _, key in ipairs(careful) do
	firstChosen[key] = NO_BUTTON
end

for key in pairs(CommonDialogParam) do
	local type = types[key] or YES_NO
	Row(key) {
		mes_id = 'DIALOG_' .. key, dialog_type = type,
		default_button = type == OK and OK_BUTTON or firstChosen[key] or YES_BUTTON, enable_cancel = true,
		enable_fade = true,
	}
end
