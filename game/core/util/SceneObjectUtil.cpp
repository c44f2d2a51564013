/*
 * Looks up objects by name below an owner, either one through Find or several in a single walk
 * that ends once no name is open.
 */
#include "game/core/util/SceneObjectUtil.h"

namespace util::SceneObjectUtil {

namespace {

struct Search {
	const std::vector<std::string>& names;
	std::vector<Ref<SceneObject>> found;
	std::vector<bool> isDone;
	std::size_t missing;

	void Walk(const SceneObject& parent) {
		for (SceneObject* child : parent.Children()) {
			for (std::size_t i = 0; i < names.size(); i++) {
				// A child fills only the first open place of its name: for {A, A}, the first A
				// found goes to place 0, the second to place 1.
				if (isDone[i] || names[i] != child->Name()) continue;
				found[i] = child;
				isDone[i] = true;
				missing--;
				break;
			}
			if (missing == 0) return;
			Walk(*child);
		}
	}
};

} // namespace

Ref<SceneObject> FindChild(Ref<SceneObject> owner, std::string_view name) {
	return owner ? owner->Find(name) : nullptr;
}

std::vector<Ref<SceneObject>> FindChildren(Ref<SceneObject> owner, const std::vector<std::string>& names) {
	Search search{names, std::vector<Ref<SceneObject>>(names.size()), std::vector<bool>(names.size()), names.size()};
	// Empty names are settled beforehand, or `missing` could not reach 0 and the walk would cover
	// the whole tree.
	for (std::size_t i = 0; i < names.size(); i++) {
		if (!names[i].empty()) continue;
		search.isDone[i] = true;
		search.missing--;
	}
	if (owner && search.missing > 0) search.Walk(*owner);
	return search.found;
}

} // namespace util::SceneObjectUtil
