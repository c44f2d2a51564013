#pragma once

#include "engine/world/Component.h"

class Material;
class RenderTexture;

// Blurs a picture, for the background of an open menu.
class Blur : public Component {
public:
	// The source and the destination may be the same.
	void RenderImage(RenderTexture& sourceTexture, RenderTexture& destTexture);

	static void Publish(Publisher& fields);

private:
	Ref<Material> _material; // pass 0 scales the picture down, 1 and 2 blur it
	int _downSampleNum = 1;  // how often each side is halved
	float _blurSpreadSize = 1;
	int _blurIterations = 3;
};
