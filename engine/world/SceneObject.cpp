/*
 * Builds and links a tree of objects, and derives each object's active state and world pose from
 * what is above it. A new object or copy is made loose, linked by Attach, and only then switched
 * on by UpdateActive, which passes its components to World, so their callbacks see a finished
 * object. World poses are computed late: a change marks the object and those below it, and the
 * next read computes the pose from the parent's. Only a root holds a scene; the others find it
 * through their root.
 */
#include "engine/world/SceneObject.h"

#include "engine/base/Failure.h"
#include "engine/world/Publish.h"
#include "engine/world/Scene.h"
#include "engine/world/World.h"

#include <algorithm>
#include <stdexcept>

namespace {
int lastId = 0;
}

SceneObject::SceneObject(std::string_view name, bool isTemplate) : _name(name), _id(++lastId), _template(isTemplate) {}

SceneObject::~SceneObject() = default;

// A child of a template becomes a template too, and so stays inactive.
Ref<SceneObject> SceneObject::Create(std::string_view name, Ref<SceneObject> parent) {
	auto* object = new SceneObject(name, parent && parent->_template);
	object->Attach(parent.Get(), parent ? nullptr : Scene::Active().Get());
	object->UpdateActive();
	return object;
}

std::vector<SceneObject*> SceneObject::CopyAll(const std::vector<SceneObject*>& originals, bool asTemplates,
											   Copier* copier) {
	Copier own;
	if (!copier) copier = &own;
	Twins components;
	std::vector<SceneObject*> copies;
	for (const SceneObject* original : originals)
		copies.push_back(original->CopyTree(asTemplates, components, *copier));
	// The fields follow once all trees exist and the copier knows each pair, so a field in the
	// first tree may refer to an object in the last.
	for (auto [original, twin] : components) {
		for (const Field& field : original->_type->Fields()) field.copy(field, original, twin, *copier);
	}
	return copies;
}

// Calls nothing: the copy gets its own id and stays inactive, and CopyAll fills in its components'
// fields.
SceneObject* SceneObject::CopyTree(bool asTemplate, Twins& components, Copier& copier) const {
	auto* copy = new SceneObject(_name, asTemplate);
	copier.Add(this, copy);
	copy->_tag = _tag;
	copy->_layer = _layer;
	copy->_localPosition = _localPosition;
	copy->_localRotation = _localRotation;
	copy->_localScale = _localScale;
	copy->_activeSelf = _activeSelf;
	copy->_components.reserve(_components.size());
	for (const Component* component : _components) {
		Component* twin = component->_type->Make();
		twin->_host = copy;
		twin->_enabled = component->_enabled;
		copy->_components.push_back(twin);
		copier.Add(component, twin);
		components.emplace_back(component, twin);
	}
	copy->_children.reserve(_children.size());
	for (const SceneObject* child : _children) {
		SceneObject* twin = child->CopyTree(asTemplate, components, copier);
		twin->_parent = copy;
		copy->_children.push_back(twin);
	}
	return copy;
}

Ref<SceneObject> SceneObject::Copy(Ref<SceneObject> parent) const {
	SceneObject* copy = CopyAll({const_cast<SceneObject*>(this)}, false, nullptr).front();
	copy->Attach(parent.Get(), parent ? nullptr : Scene::Active().Get());
	copy->UpdateActive();
	return copy;
}

Ref<SceneObject> SceneObject::Copy(Vector3 position, Quaternion rotation, Ref<SceneObject> parent) const {
	SceneObject* copy = CopyAll({const_cast<SceneObject*>(this)}, false, nullptr).front();
	copy->Attach(parent.Get(), parent ? nullptr : Scene::Active().Get());
	// After Attach, because the new parent's pose is needed, and before UpdateActive, so that
	// OnCreate finds the object in place.
	copy->SetPose(position, rotation);
	copy->UpdateActive();
	return copy;
}

void SceneObject::Destroy() {
	if (_doomed) return;
	_doomed = true;
	World::Doom(*this);
}

void SceneObject::DestroyNow() { World::Destroy(*this); }

void SceneObject::SetLayer(int layer) {
	if (layer < 0 || layer > 31) throw std::out_of_range("no layer " + std::to_string(layer));
	_layer = layer;
}

void SceneObject::SetLayerBelow(int layer) {
	// Throws for a bad layer before any object has changed.
	SetLayer(layer);
	for (SceneObject* child : _children) child->SetLayerBelow(layer);
}

std::string SceneObject::Path() const { return _parent ? _parent->Path() + "/" + _name : _name; }

std::string SceneObject::Describe() const { return Path(); }

void SceneObject::SetActive(bool active) {
	if (_activeSelf == active) return;
	_activeSelf = active;
	UpdateActive();
}

void SceneObject::UpdateActive() {
	// A root is active only in a scene, so loose objects stay off.
	bool active = _activeSelf && !_template && (_parent ? _parent->_active : _scene != nullptr);
	if (active == _active) return;

	// All objects change their state before the first callback, because callbacks may change it again.
	// Nested calls append to the same list, which is static to reuse its memory.
	static std::vector<Ref<Component>> changed;
	// Each call owns the list from `first` on. If the outer call has 5 entries, a nested one
	// starts at 5, handles what it adds and cuts the list back to 5.
	const std::size_t first = changed.size();
	const Finally done([first] { changed.resize(first); });
	MarkActive(active, changed);
	for (std::size_t i = first, end = changed.size(); i < end; i++) {
		// A copy, because a nested call may grow the list and move its memory. Components that are
		// gone, or whose object a callback has switched back, are skipped.
		const Ref<Component> component = changed[i];
		if (!component || component->_host->_active != active) continue;
		if (active)
			World::TurnOn(*component);
		else
			World::TurnOff(*component);
	}
}

// Collects parents before children. A child whose own flag is off is left out with its subtree,
// which is inactive either way.
void SceneObject::MarkActive(bool active, std::vector<Ref<Component>>& changed) {
	_active = active;
	changed.insert(changed.end(), _components.begin(), _components.end());
	for (SceneObject* child : _children) {
		if (child->_activeSelf && child->_active != active) child->MarkActive(active, changed);
	}
}

Component* SceneObject::Add(const ComponentType& type) {
	Component* component = type.Make();
	component->_host = this;
	_components.push_back(component);
	// On an active object, OnCreate runs before Add returns; otherwise it waits until the object
	// becomes active.
	if (_active) World::TurnOn(*component);
	return component;
}

Ref<SceneObject> SceneObject::Find(std::string_view name) const {
	for (SceneObject* child : _children) {
		if (child->_name == name) return child;
		if (Ref<SceneObject> found = child->Find(name)) return found;
	}
	return nullptr;
}

Ref<SceneObject> SceneObject::FindPath(std::string_view path) const {
	const SceneObject* object = this;
	while (!path.empty()) {
		std::string_view name = path.substr(0, path.find('/'));
		// Drops the name and its slash, 6 characters for "House/Door". The last name has no slash:
		// "Door" would lose 5 of its 4 characters without the minimum.
		path.remove_prefix(std::min(path.size(), name.size() + 1));
		auto child = std::find_if(object->_children.begin(), object->_children.end(),
								  [&](const SceneObject* one) { return one->_name == name; });
		if (child == object->_children.end()) return nullptr;
		object = *child;
	}
	return const_cast<SceneObject*>(object);
}

std::vector<SceneObject*>& SceneObject::Siblings() const {
	if (_parent) return _parent->_children;
	// Shared by all loose objects, so it must stay empty; Attach and SetSiblingIndex check before
	// they insert.
	static std::vector<SceneObject*> none;
	return _scene ? _scene->_roots : none;
}

// Expects a loose object, as it doesn't take it out of an earlier list. Only this object's own
// components hear of the new parent, not those below.
void SceneObject::Attach(SceneObject* parent, Scene* scene) {
	_parent = parent;
	_scene = parent ? nullptr : scene;
	if (parent || scene) Siblings().push_back(this);
	MarkPose();
	for (Component* component : _components) component->OnParentChanged();
}

void SceneObject::Detach() {
	// Must come first, because Siblings finds the list by the parent and the scene.
	std::erase(Siblings(), this);
	_parent = nullptr;
	_scene = nullptr;
}

void SceneObject::SetParent(Ref<SceneObject> parent, bool keepWorldPose) {
	if (parent == _parent && (parent || _scene)) return;
	if (parent && parent->IsBelow(*this)) throw std::logic_error(Path() + " can't stand below itself");
	Pose pose = WorldPose();
	Ref<Scene> scene = GetScene();
	Detach();
	Attach(parent.Get(), parent ? nullptr : scene ? scene.Get() : Scene::Active().Get());
	// The new scene must keep the templates loaded too, or their assets could go with the old
	// scene.
	if (Ref<Scene> now = GetScene(); scene && now && now != scene) now->ShareContents(*scene);
	if (keepWorldPose) {
		SetPose(pose.position, pose.rotation);
		if (parent) {
			// World scales multiply down the tree, so the parent's is divided out: 6 below a
			// parent of 2 becomes a local 3. Where the parent's is 0, the result is 0.
			Vector3 outer = parent->Scale();
			auto ratio = [](float whole, float part) { return part == 0 ? 0 : whole / part; };
			SetLocalScale({ratio(pose.scale.x, outer.x), ratio(pose.scale.y, outer.y), ratio(pose.scale.z, outer.z)});
		} else {
			SetLocalScale(pose.scale);
		}
	}
	UpdateActive();
}

// A negative index turns into a huge unsigned one, so `at` throws for it too.
SceneObject& SceneObject::Child(int index) const { return *_children.at(std::size_t(index)); }

void SceneObject::DestroyChildren() {
	// Destroy only queues, so the list doesn't change during the loop.
	for (SceneObject* child : _children) child->Destroy();
}

bool SceneObject::IsBelow(const SceneObject& other) const {
	for (const SceneObject* object = this; object; object = object->_parent) {
		if (object == &other) return true;
	}
	return false;
}

SceneObject& SceneObject::Root() {
	SceneObject* object = this;
	while (object->_parent) object = object->_parent;
	return *object;
}

int SceneObject::SiblingIndex() const {
	auto& siblings = Siblings();
	auto found = std::find(siblings.begin(), siblings.end(), this);
	return found == siblings.end() ? 0 : int(found - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
	auto& siblings = Siblings();
	if (siblings.empty()) return;
	std::erase(siblings, this);
	// The index counts without the object itself: in A, B, C, moving A to 1 gives B, A, C; 3 is
	// clamped to 2 and gives B, C, A.
	siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
}

void SceneObject::SetLastSibling() { SetSiblingIndex(int(Siblings().size())); }

Ref<Scene> SceneObject::GetScene() const {
	const SceneObject* object = this;
	while (object->_parent) object = object->_parent;
	return object->_scene;
}

void SceneObject::MoveToScene(Scene& scene) {
	if (_parent) throw std::logic_error(Path() + " isn't a root: only roots move to another scene");
	if (_scene == &scene) return;
	if (_scene) scene.ShareContents(*_scene);
	Detach();
	Attach(nullptr, &scene);
	UpdateActive();
}

// Moves the whole tree that this object is in, since only roots can change their scene.
void SceneObject::KeepAcrossScenes() { Root().MoveToScene(World::KeptScene()); }

void SceneObject::SetLocalPosition(Vector3 position) {
	_localPosition = position;
	MarkPose();
}

void SceneObject::SetLocalRotation(Quaternion rotation) {
	_localRotation = rotation;
	MarkPose();
}

void SceneObject::SetLocalScale(Vector3 scale) {
	_localScale = scale;
	MarkPose();
}

void SceneObject::SetPosition(Vector3 position) { SetLocalPosition(_parent ? _parent->ToLocal(position) : position); }

void SceneObject::SetRotation(Quaternion rotation) {
	SetLocalRotation(_parent ? _parent->Rotation().Inverse() * rotation : rotation);
}

void SceneObject::SetPose(Vector3 position, Quaternion rotation) {
	SetRotation(rotation);
	SetPosition(position);
}

void SceneObject::LookAt(Vector3 point, Vector3 up) {
	Vector3 direction = point - Position();
	if (direction != Vector3::Zero) SetRotation(Quaternion::LookRotation(direction, up));
}

Matrix4x4 SceneObject::LocalToWorld() const {
	const Pose& pose = WorldPose();
	return Matrix4x4::Pose(pose.position, pose.rotation, pose.scale);
}

Vector3 SceneObject::ToWorld(Vector3 localPoint) const {
	const Pose& pose = WorldPose();
	return pose.position + pose.rotation * ::Scale(pose.scale, localPoint);
}

// Undoes the steps of ToWorld in reverse. At x = 10 with a scale of 2 and no rotation, world 12
// becomes (12 - 10) / 2 = 1. An axis with a scale of 0 can't be undone and gives 0.
Vector3 SceneObject::ToLocal(Vector3 worldPoint) const {
	const Pose& pose = WorldPose();
	Vector3 local = pose.rotation.Inverse() * (worldPoint - pose.position);
	auto ratio = [](float whole, float part) { return part == 0 ? 0 : whole / part; };
	return {ratio(local.x, pose.scale.x), ratio(local.y, pose.scale.y), ratio(local.z, pose.scale.z)};
}

void SceneObject::UpdatePose() const {
	_poseChanged = false;
	if (!_parent) {
		_pose = {_localPosition, _localRotation, _localScale};
		return;
	}
	const Pose& outer = _parent->WorldPose();
	_pose.position = outer.position + outer.rotation * ::Scale(outer.scale, _localPosition);
	_pose.rotation = outer.rotation * _localRotation;
	_pose.scale = ::Scale(outer.scale, _localScale);
}

// Below a marked object everything is marked already, because reading a child's pose also computes
// its parents'; so it can stop early. It also means that a listener isn't called again until the
// pose has been read.
void SceneObject::MarkPose() {
	if (_poseChanged) return;
	_poseChanged = true;
	if (_poseListener) _poseListener->OnPoseChanged(*this);
	for (SceneObject* child : _children) child->MarkPose();
}
