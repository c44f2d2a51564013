#include "game/services/message/MessageUtil.h"

#include "game/masterdata/TableAccessor.h"
#include "game/services/message/MessageManager.h"
#include "masterdata/ItemParam.h"
#include "masterdata/QuestParam.h"

namespace Msg {

void MessageUtil::SetItemDetailArg(uint32_t itemId) {
	MessageManager& messages = *MessageManager::Instance();
	const ITEMPARAM& item = TableAccessor::ItemParam()->Item(itemId);
	for (int i = 0; i < item.detail_arg_num.size(); i++) {
		messages.SetArgNum(item.detail_arg_num[i], i);
		messages.SetArgMessage(int(item.detail_arg_mes[i]), i);
	}
}

} // namespace Msg
