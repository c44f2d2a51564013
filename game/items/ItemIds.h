#pragma once

#include "game/masterdata/Id.h"

// The keys that goods are named by, for headers that need none of their tables.
struct ITEMCATEGORY;
struct ITEMCATEGORYGROUP;
struct ITEMSUBCATEGORY;
namespace keys::ItemParam {
enum Defs : int32_t;
ITEMPARAM* RecordOf(Defs);
}
namespace keys::ItemCategory {
enum Defs : int32_t;
ITEMCATEGORY* RecordOf(Defs);
}
namespace keys::ItemCategoryGroup {
enum Defs : int32_t;
ITEMCATEGORYGROUP* RecordOf(Defs);
}
namespace keys::ItemSubCategory {
enum Defs : int32_t;
ITEMSUBCATEGORY* RecordOf(Defs);
}

namespace item {

using ItemId = keys::ItemParam::Defs;
using Category = keys::ItemCategory::Defs;
using CategoryGroup = keys::ItemCategoryGroup::Defs;
using SubCategory = keys::ItemSubCategory::Defs;

inline constexpr ItemId NO_ITEM{};

}
