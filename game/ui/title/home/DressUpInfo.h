#pragma once

// A look of the player: for each part, the place of the choice in its list of CharacterCustomize.
struct DressUpInfo {
	int32_t HairType = 0;
	int32_t SkinType = 0;
	int32_t EyeType = 0;
	int32_t FashionType = 0;

	static DressUpInfo OfProfile();
	void ToProfile() const;
	bool operator==(const DressUpInfo&) const = default;
};
