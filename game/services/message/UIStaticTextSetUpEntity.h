#pragma once

#include "engine/world/Component.h"

#include <string>
#include <vector>

class MeshTextEx;

struct UIStaticTextMsgIdSet {
	Ref<MeshTextEx> Text;
	std::string Label; // label of the message

	static void Publish(Publisher& fields);
};

// Fills the fixed texts of a screen all together, at its start or when the screen asks for it. Texts that
// look after themselves have a TextDefaultMessage.
class UIStaticTextSetUpEntity : public Component {
public:
	void ApplyMessage();

	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	std::vector<UIStaticTextMsgIdSet> _staticTexts;
	bool _applyOnStart = true;
};
