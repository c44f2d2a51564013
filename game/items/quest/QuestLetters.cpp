// Which letters lie in the mailbox. They come and go overnight; the date is then already that of the new day.
#include "game/items/quest/QuestInfo.h"

#include "game/core/state/GameInfo.h"
#include "game/items/FlagCondition.h"
#include "game/items/shop/ShopInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "masterdata/MailboxParam.h"
#include "masterdata/ShopParam.h"

#include <algorithm>

namespace quest {

namespace {

constexpr int32_t DAYS_IN_YEAR = SEASONS * DAYS_IN_SEASON;

// Letters count years, months and days from 1, and 0 stands for any.
bool IsToday(int32_t year, int32_t month, int32_t day) {
	const GameTime now = GameInfo::Instance()->GameTime();
	const auto fits = [](int32_t wanted, int32_t counted) { return wanted == 0 || wanted == counted + 1; };
	return fits(year, now._year) && fits(month, now._date._month) && fits(day, now._date._day);
}

// Whether one of the shop's sales lies so many days ahead, counted round the year.
bool IsSaleAhead(SHOPPARAM::Defs shop, int32_t least, int32_t most) {
	const DateInfo today = GameInfo::Instance()->Date();
	return std::ranges::any_of(TableAccessor::ShopParam()->Item(shop).sale, [&](const auto& sale) {
		const int32_t days =
			((sale.month - today._month) * DAYS_IN_SEASON + sale.day - 1 - today._day + DAYS_IN_YEAR) % DAYS_IN_YEAR;
		return sale.per >= 1 && days >= least && days <= most;
	});
}

bool IsAddShopMail(const MAILBOXPARAM& letter) {
	return GameInfo::Instance()->ShopInfo().GetSaleFlag(letter.shop_param) < 0 &&
		   IsSaleAhead(letter.shop_param, 0, letter.shop_send_day);
}

// Whether the letter is about a sale that was yesterday.
bool IsRemoveShopMail(const MAILBOXPARAM& letter) {
	return IsSaleAhead(letter.shop_param, DAYS_IN_YEAR - 1, DAYS_IN_YEAR - 1);
}

bool IsDue(const MAILBOXPARAM& letter) {
	if (!item::AreFlagsMet(letter.enable_send_flag_and, letter.enable_send_flag_or)) return false;
	return letter.shop_param >= 0 ? IsAddShopMail(letter)
								  : IsToday(letter.send_year, letter.send_month, letter.send_day);
}

bool IsStale(const MAILBOXPARAM& letter) {
	if (!letter.enable_remove) return false;
	return letter.shop_param >= 0 ? IsRemoveShopMail(letter) : IsToday(0, letter.remove_month, letter.remove_day);
}

}

void QuestInfo::AddMailbox(Id<MAILBOXPARAM> tableId) {
	if (_mailbox.size() >= MAILBOX_NUM) return;
	if (const int32_t sent = TableAccessor::MailboxParam()->send_flag_once(tableId)) {
		if (GameInfo::Instance()->GetEventFlag(sent)) return;
		GameInfo::Instance()->SetEventFlag(sent, true);
	}
	_mailbox.push_back(tableId);
	_isNewMail = true;
}

void QuestInfo::RemoveMailbox(Id<MAILBOXPARAM> tableId) {
	if (const auto letter = std::ranges::find(_mailbox, int32_t(tableId)); letter != _mailbox.end())
		_mailbox.erase(letter);
}

void QuestInfo::SendAndRemoveLetters() {
	const auto& letters = *TableAccessor::MailboxParam();
	for (int32_t row = 1; row < int32_t(letters.GetSize()); row++) {
		if (!std::ranges::count(_mailbox, row)) {
			if (IsDue(letters.Item(row))) AddMailbox(row);
		} else if (IsStale(letters.Item(row))) {
			RemoveMailbox(row);
		}
	}
}

}
