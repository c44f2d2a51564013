#pragma once

namespace util {

// What the common updater calls on an object, in the phases that it has switched on.
class ICommonUpdateBehaviour {
public:
	virtual void ExternalUpdate() = 0;
	virtual void ExternalLateUpdate() = 0;
	virtual void ExternalFixedUpdate() = 0;

protected:
	~ICommonUpdateBehaviour() = default;
};

} // namespace util
