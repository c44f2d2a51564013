#pragma once

namespace chara {

// The shape of the mouth while it talks: smiling, glum, or none at all. Also MouthController::TalkMouth.
enum class TalkMouth { Ignore, None, MouthPosi, MouthNega, Max };

// An effect on the face, such as a blush. Also OptionMeshController::Type.
enum class OptionMeshType { Amezed, Shy, Hot, Cold, Max, Ignore, None };

} // namespace chara
