#pragma once

#include "engine/world/Component.h"

#include <string>
#include <vector>

class MeshTextEx;

struct UIStaticTextMsgIdSet {
	Ref<MeshTextEx> Text;
	std::string Label; // of a message

	static void Publish(Publisher& fields);
};

// Fills the fixed texts of a screen, at its start or when the screen asks for it.
class UIStaticTextSetUpEntity : public Component {
public:
	void ApplyMessage();

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	std::vector<UIStaticTextMsgIdSet> _staticTexts;
	bool _applyOnStart = true;
};
