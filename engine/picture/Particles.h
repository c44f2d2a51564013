#pragma once

#include "engine/base/Curve.h"
#include "engine/base/Math.h"
#include "engine/world/Component.h"

class Material;

// Many small things that fly, fall or glow for a while: rain, petals, sparks, dust.
class ParticleSystem : public Component {
public:
	enum class Shape { Point, Sphere, Cone, Box };

	// From one end to the other, drawn anew for each particle. In content: 2 or {1, 3}.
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
		std::int32_t seed; // its own, for whatever is left to chance later
	};
	// A texture of several pictures, which a particle goes through in its life. For code that draws them itself.
	struct Sheet {
		enum class Animation { WholeSheet, FixedRow, RandomRow };

		int across = 0, down = 0; // tiles; 0: the texture is one picture
		Animation animation = Animation::WholeSheet;
		int row = 0; // from the top
		int cycles = 1;
		Curve frameOverTime;     // empty: evenly
		float constantFrame = 0; // without a curve and above 0: where in the cycle a life ends

		Rect TileOf(const Particle& particle) const;
		static void Publish(Publisher& fields);
	};

	// What content fills.
	float duration = 5;
	bool loop = true;
	bool playOnAwake = true;
	float simulationSpeed = 1;
	bool unscaledTime = false;
	float rate = 10; // a second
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
	float angle = 25; // of the cone
	float radius = 0.5f;
	Vector3 box = Vector3::One;
	float gravity = 0; // of the world's
	Vector3 drift;     // a steady wind
	float turbulence = 0;
	bool inWorld = true; // particles stay behind when the object moves
	float stretch = 0;   // along their way, like rain
	Sheet sheet;

	void Play(bool withChildren = true);
	// Stops emitting. Living particles either finish their life or vanish at once.
	void Stop(bool withChildren = true, bool clear = false);
	void Pause(bool withChildren = true);
	void Clear(bool withChildren = true);

	bool IsPlaying() const { return _state == State::Playing; }
	bool IsPaused() const { return _state == State::Paused; }
	// Particles are alive, or more will be emitted.
	bool IsAlive(bool withChildren = true) const;
	int Count() const { return int(_particles.size()); }
	float PlayTime() const { return _time; }

	// Goes on by so many seconds; from the start when restart is set. It is paused then.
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
	float _due = 0;  // a part of the next particle
	Vector3 _before; // where the object stood
	bool _draws = true;
	std::uint32_t _emitted = 0;
};
