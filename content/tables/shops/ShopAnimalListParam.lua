local ANIMALS_ARE_SOLD = 'Flag_232'

for i, animal in ipairs(Include('goods/Animals').forSale) do
	Row(ShopAnimalListParam.GOODS_ANIMAL_START + i) {
		animal = animal[1], price = animal[2], disp_flag_and = { ANIMALS_ARE_SOLD },
	}
	Row(ShopAnimalListParam.GOODS_DEBUG_ANIMAL_START + i) { animal = animal[1] }
end
