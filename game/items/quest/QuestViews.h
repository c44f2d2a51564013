#pragma once

#include "game/items/quest/QuestGoods.h"
#include "game/ui/list/ItemHolderBase.h"

class Image;
class ItemBagQualityStarView;
class MeshTextEx;
class UIPortrait;

// The parts from which the screens show requests.
namespace ui {

// One thing that a request asks for or gives.
class QuestDetailItem : public Component {
public:
	// False when the request has no such entry. The row then hides, and its empty place shows.
	bool SetRequest(Id<QUESTPARAM> tableIdx, int idx);
	bool SetReword(Id<QUESTPARAM> tableIdx, int idx);

	static void Publish(Publisher& row);

protected:
	Ref<MeshTextEx> _requestRewordNum;

private:
	Ref<Image> _icon;
	Ref<MeshTextEx> _name;
	Ref<SceneObject> _checkMark;
	Ref<ItemBagQualityStarView> _starView;
};

// All that a request asks for and gives.
class QuestGoodsView : public Component {
public:
	void Show(Id<QUESTPARAM> questId);

	static void Publish(Publisher& view);

private:
	std::vector<Ref<QuestDetailItem>> _requestItem;
	std::vector<Ref<QuestDetailItem>> _rewordItem;
};

// How many days a request can still wait. It hides where there is no deadline.
class QuestDaysView : public Component {
public:
	void Show(Id<QUESTPARAM> questId);

	static void Publish(Publisher& view);

private:
	Ref<MeshTextEx> _number;
	Ref<MeshTextEx> _unit;
};

// The client of a request, and its text.
class QuestDetail : public Component {
public:
	virtual void UpdateDetails(Id<QUESTPARAM> questId);
	void Release() { UpdateDetails(0); }

	static void Publish(Publisher& detail);

private:
	Ref<MeshTextEx> _clientName;
	Ref<MeshTextEx> _questDesc;
};

// The same with the goods, and with whether the player follows it.
class QuestMenuDetailItem : public QuestDetail {
public:
	void UpdateDetails(Id<QUESTPARAM> questId) override;
	void SetIsTodo(bool isTodo);

	static void Publish(Publisher& detail);

private:
	Ref<QuestGoodsView> _goods;
	Ref<SceneObject> _todoButtonOn;
	Ref<SceneObject> _todoButtonOff;
};

// How a request looks in a list. A finished one's look has none of the marks.
class QuestMenuItem : public UIButtonBase {
public:
	void Initialize(int Id, quest::QuestId questId);
	void DisableNewIcon();

	static void Publish(Publisher& item);

private:
	void OnChangedToDoQuest(quest::QuestId todoid, quest::QuestType type);

	Ref<MeshTextEx> _title;
	Ref<UIPortrait> _character;
	Ref<SceneObject> _check;
	Ref<Image> _todo;
	Ref<SceneObject> _new;
	Ref<QuestDaysView> _period;
	quest::QuestId _questId{};
};

class QuestMenuItemHolder : public ItemHolderBase<QuestMenuItem> {
public:
	void Initialize(int Idx, quest::QuestId questId);
	void SetItem(Ref<QuestMenuItem> item) override;
	// Copies one of the two templates.
	void MakeLook(QuestMenuItem& open, QuestMenuItem& finished);
	void DisableNewIcon();
	quest::QuestId GetQuestId() const { return _questId; }
	bool IsFinished() const;

private:
	quest::QuestId _questId{};
};

} // namespace ui
