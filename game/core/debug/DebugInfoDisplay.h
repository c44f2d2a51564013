#pragma once

#include "engine/base/Object.h"

#include <string>
#include <string_view>

class Label;
class Publisher;

// The text that lies over the game for developers, in two panes. Writers add whole lines,
// each with its own line feed, and the panes show them after Reflection.
class DebugInfoDisplay {
public:
	enum class ColorTag : int { Red = 0, Blue = 1, White = 2 };
	enum class Target : int { L = 0, R = 1 };

	void AddTextL(std::string_view text) { _builderL += text; }
	void AddTextR(std::string_view text) { _builderR += text; }
	void StartColorTag(ColorTag tag, Target target);
	void EndColorTag(Target target);

	const std::string& Text(Target target) const { return target == Target::R ? _builderR : _builderL; }
	void Reset();
	void Reflection();

	bool IsEnable() const;
	void SetEnable(bool flag);
	void SetTransparency(bool isTransparency);

	static void Publish(Publisher& display);

private:
	std::string& Builder(Target target) { return target == Target::R ? _builderR : _builderL; }

	Ref<Label> _textL;
	Ref<Label> _textR;
	std::string _builderL;
	std::string _builderR;
};
