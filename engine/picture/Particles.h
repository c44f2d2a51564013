#pragma once

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;

// Emits and moves particles: rain, petals, sparks, dust.
class ParticleSystem : public Component {
public:
	enum class Shape { Point, Sphere, Cone, Box };
	// What the scale of the object enlarges: its particles with all they do, or only the shape in which they start.
	enum class Scaling { Hierarchy, Shape };

	// Each particle gets a random value between both ends. In content: 2 or {1, 3}.
	struct Range {
		float from = 0, to = 0;
	};
	struct Burst {
		float time = 0;
		int count = 10;
		static void Publish(Publisher& fields);
	};
	struct Particle {
		Vector3 position, velocity;
		float age, life;
		float size, rotation, spin;
		std::int32_t seed; // for random choices while it lives, such as its row of the sheet
	};
	// A texture with the frames of an animation, which a particle plays once in its life. For code that draws the
	// particles itself.
	struct Sheet {
		enum class Animation { WholeSheet, FixedRow, RandomRow };

		int across = 0, down = 0; // number of tiles; 0: the texture is one picture
		Animation animation = Animation::WholeSheet;
		int row = 0; // index from the top
		int cycles = 1;
		Curve frameOverTime;     // empty: all frames at an even pace
		float constantFrame = 0; // without a curve and above 0: the progress at the end of a life, 0 to 1

		Rect TileOf(const Particle& particle) const;
		static void Publish(Publisher& fields);
	};

	// The settings that content fills.
	float duration = 5;
	bool loop = true;
	bool playOnAwake = true;
	float simulationSpeed = 1;
	bool unscaledTime = false;
	float rate = 10; // particles a second
	std::vector<Burst> bursts;
	int maximum = 1000;
	Range life = {2, 2};
	Range speed = {1, 1};
	Range size = {0.1f, 0.1f};
	Range rotation = {0, 0}; // degrees
	Range spin = {0, 0};     // degrees a second
	Color color = Color::White;
	Color endColor = Color::White;
	Curve sizeOverLife;    // empty: it stays
	Curve opacityOverLife; // empty: it stays
	Shape shape = Shape::Cone;
	float angle = 25; // of the cone in which they start, in degrees
	float radius = 0.5f;
	Vector3 box = Vector3::One;
	float gravity = 0; // as a factor on the world's gravity
	Vector3 drift;     // added to the velocity, in metres a second
	float turbulence = 0;
	Scaling scaling = Scaling::Hierarchy;
	bool inWorld = true; // particles don't move with the object
	float stretch = 0;   // lengthens them in the direction of their movement, like rain
	Sheet sheet;

	void Play(bool withChildren = true);
	// Stops emitting. Living particles either finish their life or vanish at once.
	void Stop(bool withChildren = true, bool clear = false);
	void Pause(bool withChildren = true);
	void Clear(bool withChildren = true);

	bool IsPlaying() const { return _state == State::Playing; }
	bool IsPaused() const { return _state == State::Paused; }
	// Whether there are particles, or more will be emitted.
	bool IsAlive(bool withChildren = true) const;
	int Count() const { return int(_particles.size()); }
	float PlayTime() const { return _time; }

	// Advances by that time at once, from the start if `restart` is set, and pauses.
	void Simulate(float seconds, bool withChildren = true, bool restart = true);
	void Emit(int count);

	// The living particles, for code that draws them itself.
	struct Appearance {
		float size;
		Color color;
	};
	Appearance AppearanceOf(const Particle& particle) const;
	const std::vector<Particle>& Alive() const { return _particles; }
	Ref<Material> GetMaterial() const { return _material; }
	void SetMaterial(Ref<Material> material) { _material = material; }
	bool DrawsItself() const { return _draws; }
	void SetDrawsItself(bool draws) { _draws = draws; }

	void OnEnable() override;
	void OnDisable() override;
	static void Publish(Publisher& fields);

private:
	friend class Picture;
	friend class RenderScene;

	enum class State { Stopped, Playing, Paused };

	void OnFrame();
	void Step(float seconds);
	template <class Act>
	void WithChildren(bool all, Act act);

	std::vector<Particle> _particles;
	Ref<Material> _material;
	State _state = State::Stopped;
	float _time = 0;
	float _due = 0;  // particles still to be emitted, less than 1 after a step
	Vector3 _before; // the object's position in the step before
	bool _draws = true;
	std::uint32_t _emitted = 0;
};
