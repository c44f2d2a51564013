#pragma once

#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;
class RenderTexture;

// Chooses how finely shadows are drawn: on the field they reach far, elsewhere they are near.
namespace RenderPipelineExSetter {

void ChangeShadowParam(bool isFieldMap);

}

// Makes a picture soft, for what lies behind an open menu.
class Blur : public Component {
public:
	// The source and the destination may be the same.
	void RenderImage(RenderTexture& sourceTexture, RenderTexture& destTexture);

	static void Publish(Publisher& fields);

private:
	Ref<Material> _material; // pass 0 copies it smaller, 1 and 2 blur it
	int _downSampleNum = 1;  // how often each side is halved
	float _blurSpreadSize = 1;
	int _blurIterations = 3;
};

// Gives a renderer a box of a fixed size in which it counts as seen: for what moves in its shader.
class OverrideBoundingBox : public Component {
public:
	void OnStart() override;
	static void Publish(Publisher& fields);

private:
	Vector3 _size = Vector3::One;
};

// Logs each frame where an object's axes point, for developers.
class CalcDirection : public Component {
public:
	void OnUpdate() override;
};
