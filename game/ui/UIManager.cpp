/*
 * Loads UI assets by their row in the asset path table and builds the screens and windows from
 * them. A request looks in an LRU cache first and loads only on a miss, while LoadUI and
 * LoadUIAsync fill the part of the cache that is kept for good. Make copies a template into the
 * scene, and both the permanent screens and the windows come from it.
 * InstantiateUICanvas_DontDestroy has to run before the day's end, the balloons or the fade are
 * used, since those members are dereferenced without creating them. Dialogs are created when first
 * needed and reused until they are hidden.
 */
#include "game/ui/UIManager.h"

#include "engine/assets/Assets.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/InputActions.h"
#include "engine/picture/Sprite.h"
#include "engine/picture/SpriteAtlas.h"
#include "engine/picture/Texture.h"
#include "engine/world/Publish.h"
#include "game/chara/family/ChildInfo.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/core/state/GameInfo.h"
#include "game/core/util/AssetLoadRequestCue.h"
#include "game/core/util/Cache.h"
#include "game/environment/EnvironmentManager.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "game/services/message/MessageManager.h"
#include "game/services/scene/SceneChanger.h"
#include "game/ui/UIColorUtil.h"
#include "game/ui/UIPauseUtil.h"
#include "game/ui/dialog/CommonDialog.h"
#include "game/ui/dialog/DeviceReconnectDialog.h"
#include "game/ui/dialog/InputFieldDialog.h"
#include "game/ui/dialog/PopUpWindow.h"
#include "game/ui/dialog/TipsDialog.h"
#include "game/ui/hud/UIIngame.h"
#include "game/ui/hud/balloons/QuestNorticeBalloon.h"
#include "game/ui/map/WorldMapManager.h"
#include "game/ui/menu/calendar/OnDayFinishCalenderControll.h"
#include "game/ui/overlay/AlwaysOnDisplayUIContainer.h"
#include "masterdata/CharacterCustomize.h"
#include "masterdata/CharacterParam.h"
#include "masterdata/CommonDialogParam.h"
#include "masterdata/UIAssetPathKeys.h"

COMPONENT(UIManager)

template <class T>
using AssetCache = LRUCache<int32_t, Ref<T>>;

// Defined here so that the header needs neither the cache template nor complete asset types.
// AddToCache entries compete for the 30 and 10 places, while AddToMemory entries stay until they
// are removed.
struct UIManager::Caches {
	AssetCache<Sprite> _spriteCache{30};
	AssetCache<SceneObject> _templateCache{10};
};

UIManager::UIManager() : _caches(std::make_unique<Caches>()) {}
// Has to stay in this file: unique_ptr can only delete Caches where the type is complete.
UIManager::~UIManager() = default;

void UIManager::SetUpdatePriority() { InvalidAllUpdate(); }

void UIManager::SetUpdateType() { SetValidUpdateType(ValidUpdateType::Default | ValidUpdateType::Event); }

// Pictures and templates

template <class T>
static Ref<T> Get(AssetCache<T>& cache, Id<UIASSETPATH> pathId) {
	// Rows count from 1, so an id of 0 can mean "no picture" and never reaches the table.
	if (pathId < 1) return nullptr;
	Ref<T> asset;
	// An entry whose asset has gone counts as a miss and is loaded again.
	if (cache.TryGetData(pathId, asset) && asset) return asset;
	asset = Assets::LoadNow<T>(TableAccessor::UIAssetPath()->name(pathId));
	// A failed load isn't cached, so the next request tries again.
	if (asset) cache.AddToCache(pathId, asset);
	return asset;
}

template <class T>
static Task<Ref<T>> LoadAsync(Id<UIASSETPATH> pathId) {
	const auto paths = TableAccessor::UIAssetPath();
	// The bundle and the name are copied into strings for the request, and the coroutine holds the
	// request until it has finished.
	auto request = std::make_shared<util::AssetLoadRequestCue<T>>(
		std::string(paths->asset_bundle(pathId)), std::string(paths->name(pathId)), false, AssetLoadPriority::Default);
	co_return co_await request->AwaitRequestFinished();
}

template <class T>
static Task<Ref<T>> GetAsync(AssetCache<T>& cache, Id<UIASSETPATH> pathId) {
	if (pathId < 1) co_return nullptr;
	Ref<T> asset;
	// Without a wait if the asset is cached: the task then completes with it at once. The cache is
	// held by reference across the load below, so the manager must outlive the task.
	if (cache.TryGetData(pathId, asset) && asset) co_return asset;
	asset = co_await LoadAsync<T>(pathId);
	if (asset) cache.AddToCache(pathId, asset);
	co_return asset;
}

Ref<Sprite> UIManager::GetSprite(Id<UIASSETPATH> pathId) { return Get(_caches->_spriteCache, pathId); }
Task<Ref<Sprite>> UIManager::GetSpriteAsync(Id<UIASSETPATH> pathId) { return GetAsync(_caches->_spriteCache, pathId); }
Ref<SceneObject> UIManager::GetTemplate(Id<UIASSETPATH> pathId) { return Get(_caches->_templateCache, pathId); }
Task<Ref<SceneObject>> UIManager::GetTemplateAsync(Id<UIASSETPATH> pathId) {
	return GetAsync(_caches->_templateCache, pathId);
}

void UIManager::ReleaseTemplate(Id<UIASSETPATH> pathId) {
	Ref<SceneObject> asset;
	// Takes its own reference before the entries are removed, because the asset is still needed
	// for the release at the end. An id that isn't cached is ignored.
	if (!_caches->_templateCache.TryGetData(pathId, asset)) return;
	_caches->_templateCache.RemoveCache(pathId);
	_caches->_templateCache.RemoveFromMemory(pathId); // else every later request would find it gone, and load it again
	Assets::Release(asset);
}

Ref<Texture> UIManager::GetTexture2D(Id<UIASSETPATH> pathId) {
	if (pathId < 1) return nullptr;
	// Asking for 5, 5 and then 7 loads 5 once, returns it again, then releases it and loads 7. A
	// caller must therefore not keep the texture beyond the next request for another id.
	if (pathId == _cachedTexturePathIndex) return _cachedTexture2d;
	ReleaseCachedTexture2D();
	_cachedTexture2d = Assets::LoadNow<Texture>(TableAccessor::UIAssetPath()->name(pathId));
	_cachedTexturePathIndex = pathId;
	return _cachedTexture2d;
}

void UIManager::ReleaseCachedTexture2D() {
	if (!_cachedTexture2d) return;
	// The member is emptied before the release, so it doesn't refer to a texture that is being
	// released.
	Assets::Release(std::exchange(_cachedTexture2d, nullptr));
	// No valid id equals 0, so the next request loads even if it is for the same row.
	_cachedTexturePathIndex = 0;
}

// Static like the two functions that fill it. The keys are row ids, and a loaded atlas stays here
// for later requests.
static std::unordered_map<int64_t, Ref<SpriteAtlas>> atlasList;

void UIManager::OnAtlasRequested(const std::string& tag, Delegate<void(Ref<SpriteAtlas>)> callback) {
	const int64_t id = FindKey<UIASSETPATH>(tag, -1);
	// An unknown tag ends the request without calling back.
	if (id < 0) return;
	// The lookup creates an empty entry if there is none. If the load fails the entry stays empty,
	// the callback receives null, and the next request tries again.
	Ref<SpriteAtlas>& atlas = atlasList[id];
	if (!atlas) atlas = Assets::LoadNow<SpriteAtlas>(TableAccessor::UIAssetPath()->name(int32_t(id)));
	if (callback) callback(atlas);
}

Task<> UIManager::OnAtlasRequestedAsync(std::string tag, Delegate<void(Ref<SpriteAtlas>)> callback) {
	const int64_t id = FindKey<UIASSETPATH>(tag, -1);
	if (id < 0) co_return;
	// Shares the map with the synchronous version, so each finds what the other has loaded. The
	// callback may run in a later frame if the atlas has to be loaded first.
	if (!atlasList[id]) atlasList[id] = co_await LoadAsync<SpriteAtlas>(int32_t(id));
	if (callback) callback(atlasList[id]);
}

std::array<int32_t, 3> UIManager::GetCustomizableCharaIconSpriteIDs(bool isPlayer) const {
	using chara::CharaCustomizeController;
	const GameInfo& game = *GameInfo::Instance();
	const uint32_t character =
		isPlayer ? uint32_t(game.PlayerInfo().CharaType) : uint32_t(game.ChildInfo().CharaParam());
	const auto looks = TableAccessor::CharacterCustomize();
	// Two steps lead to an icon: the character's row names a row of looks, and the chosen index
	// then picks the part within that row. The result is in the order skin, hair, eyes, which
	// GetCustomizableCharaIconSprites keeps.
	const int32_t look = TableAccessor::CharacterParam()->customize(character);
	if (isPlayer) {
		return {looks->Skin_icon_part_path(look, CharaCustomizeController::GetPlayerSkinIndex()),
				looks->Hair_icon_part_path(look, CharaCustomizeController::GetPlayerHairIndex()),
				looks->Eye_icon_part_path(look, CharaCustomizeController::GetPlayerEyeIndex())};
	}
	return {looks->Skin_icon_part_path(look, CharaCustomizeController::GetChildSkinIndex()),
			looks->Hair_icon_part_path(look, CharaCustomizeController::GetChildHairIndex()),
			looks->Eye_icon_part_path(look, CharaCustomizeController::GetChildEyeIndex())};
}

std::array<Ref<Sprite>, 3> UIManager::GetCustomizableCharaIconSprites(bool isPlayer) {
	const auto ids = GetCustomizableCharaIconSpriteIDs(isPlayer);
	// A part whose id is below 1 gives a null sprite in its place, so the positions don't shift.
	return {GetSprite(ids[0]), GetSprite(ids[1]), GetSprite(ids[2])};
}

namespace {

// Keeps the texture while the screen has the same size, and replaces it otherwise. The old one is
// destroyed then, so screens must ask again after a change of size instead of keeping the
// reference. Depth and format aren't compared, which works because each member is always passed
// the same ones.
void MakeAsLargeAsTheScreen(Owned<RenderTexture>& texture, const char* name, bool depth, Texture::Format format) {
	const Vector2 size = Canvas::ScreenSize();
	const int width = int(size.x), height = int(size.y);
	if (texture && texture->Width() == width && texture->Height() == height) return;
	texture.reset(new RenderTexture(width, height, depth, format));
	texture->SetName(name);
}

}

Ref<RenderTexture> UIManager::CreateRenderTexture() {
	Owned<RenderTexture>& texture = _commonRenderTexture_R16G16B16A16_SFloat;
	// Half floats can hold values above 1, unlike the plain colour format of the star texture.
	// This one has no depth.
	MakeAsLargeAsTheScreen(texture, "RenderTexture_R16G16B16A16_SFloat", false, Texture::Format::Half);
	return texture.get();
}

Ref<RenderTexture> UIManager::CreateStarRenderTexture() {
	MakeAsLargeAsTheScreen(_starRenderTexture, "StarRenderTexture", true, Texture::Format::Color);
	return _starRenderTexture.get();
}

// Start-up

void UIManager::LoadUI(bool isAsync) {
	if (isAsync) {
		// Returns while the loading is still going on. Code that has to know when it ends must
		// await LoadUIAsync itself.
		LoadUIAsync().Forget();
	} else {
		LoadUI();
	}
}

void UIManager::LoadUI() {
	const auto paths = TableAccessor::UIAssetPath();
	// Row 0 is skipped, as in the lookups, and only rows whose cache column is 1 are preloaded.
	// The file extension decides the type: ".png" goes to the sprites, ".prefab" to the templates,
	// and anything else is passed over.
	for (int32_t id = 1; id < int32_t(paths->GetSize()); id++) {
		if (paths->cache(id) != 1) continue;
		const std::string_view name = paths->name(id);
		if (name.ends_with(SPRITE_EX)) {
			// AddToMemory rather than AddToCache, or a start-up list longer than the cache's
			// capacity would push out its own first entries. What can't be loaded is left out and
			// tried again when it is requested.
			if (auto sprite = Assets::LoadNow<Sprite>(name)) _caches->_spriteCache.AddToMemory(id, sprite);
		} else if (name.ends_with(TEMPLATE_EX)) {
			if (auto screen = Assets::LoadNow<SceneObject>(name)) _caches->_templateCache.AddToMemory(id, screen);
		}
	}
}

template <class T>
static Task<> Preload(AssetCache<T>& cache, Id<UIASSETPATH> pathId) {
	if (Ref<T> asset = co_await LoadAsync<T>(pathId)) cache.AddToMemory(pathId, asset);
}

Task<> UIManager::LoadUIAsync() {
	const auto paths = TableAccessor::UIAssetPath();
	for (int32_t id = 1; id < int32_t(paths->GetSize()); id++) {
		if (paths->cache(id) != 1) continue;
		const std::string_view name = paths->name(id);
		if (name.ends_with(SPRITE_EX)) {
			// Each asset is awaited before the next one is requested, so the preloads run one
			// after the other and the task ends after the last.
			co_await Preload(_caches->_spriteCache, id);
		} else if (name.ends_with(TEMPLATE_EX)) {
			co_await Preload(_caches->_templateCache, id);
		}
	}
}

Ref<SceneObject> UIManager::Make(Id<UIASSETPATH> pathId, Ref<SceneObject> parent) {
	// The template must be loadable, as the result is used without a check. The copy belongs to
	// the scene, and the template stays cached for further copies.
	return GetTemplate(pathId)->Copy(parent ? parent : &Host());
}

// The order of these calls matters: siblings that come later are drawn above earlier ones. Screens
// that start inactive are switched off right after they are made, and the references kept here are
// what the other methods work with.
void UIManager::InstantiateUICanvas_DontDestroy() {
	auto hud = Make(UIASSETPATH::Ingame);
	_ingameUI = hud->Get<UIIngame>();
	hud->SetActive(false);

	auto map = Make(UIASSETPATH::WorldMapUI);
	_worldMapActivater = map->GetBelow<WorldMapManager>();
	_worldMapActivater->SetActive(false);
	// Remembered before the menu exists, so that the menu can take this place.
	const int placeOfMap = map->SiblingIndex();

	Make(UIASSETPATH::HappinessView);

	auto menu = Make(UIASSETPATH::MainMenu);
	// With the map at index 1, HappinessView at 2 and the menu at 3, the menu moves to 1 and
	// pushes the map to 2 and HappinessView to 3.
	menu->SetSiblingIndex(placeOfMap); // so that the map is drawn above it
	// The bag and the storage are children of the menu, so they move with it in the drawing order.
	Make(UIASSETPATH::ItemBag, menu);
	Make(UIASSETPATH::Storage, menu);
	Make(UIASSETPATH::OptionMenu);

	_commonUIFade = Make(UIASSETPATH::CommonUIFade)->Get<CommonUIFade>();
	_ondayFinishCallender = Make(UIASSETPATH::OnDayFinishCalender)->Get<ui::OnDayFinishCalenderControll>();
	_popupWindow = Make(UIASSETPATH::PopUpWindow)->Get<PopUpWindow>();
	// Made ahead of its first use but hidden, so OpenPopUpWindow finds it and needn't create one.
	_popupWindow->Host().SetActive(false);
	_pauseUtil = Make(UIASSETPATH::PauseUtil)->Get<::UIPauseUtil>();
	// This one sits on the root itself and isn't made from a template.
	_colorUtil = Host().Get<::UIColorUtil>();

	// Fills all 36 places (24 + 4 * 3). StartIngame and GoTitle call each balloon without checking
	// for null.
	for (auto& balloon : QuestNorticeBalloons) {
		balloon = Make(UIASSETPATH::QuestNoticeBalloon)->Get<QuestNorticeBalloon>();
	}
	Make(UIASSETPATH::ModelViewer);

	// The input manager calls back through this delegate when it wants the dialog, and gets null
	// when the moment is wrong.
	InputSystemManager::Instance()->SetReconnectDialog({this, &UIManager::OpenDeviceReconnectDialog});
}

// The screens over the field

void UIManager::StartIngame() {
	// Lifts what GoTitle has imposed on the balloons, and shows the HUD, which was made inactive.
	ShowUIIngame(false);
	for (const auto& balloon : QuestNorticeBalloons) balloon->SetForceHide(false);
}

void UIManager::GoTitle() {
	for (const auto& balloon : QuestNorticeBalloons) balloon->SetForceHide(true);
}

void UIManager::ShowUIIngame(bool isHideCanvas) {
	// HideAllCanvas switches off just the HUD, so with true the HUD goes off and on again.
	if (isHideCanvas) HideAllCanvas();
	Made(_ingameUI, UIASSETPATH::Ingame).Host().SetActive(true);
}

void UIManager::HideAllCanvas() {
	if (_ingameUI) _ingameUI->Host().SetActive(false);
}

void UIManager::OnDayFinished() {
	auto environment = EnvironmentManager::Instance();
	// With the flag set, the HUD hears of the day's end from the callback after sleeping,
	// otherwise at once. The callback captures this, so the manager has to live until then.
	if (environment->SleepSaveFlag()) {
		environment->RegisterAfterSleepCallback([this] { _ingameUI->OnDayFinished(); });
	} else {
		_ingameUI->OnDayFinished();
	}
}

Task<> UIManager::OpenOnDayFinishCalender() {
	// Comes before the wait, so that the layout is computed for the new content before the
	// calendar opens.
	_ondayFinishCallender->Initialize();
	co_await Frames(2); // the calendar needs them for its layout
	_ondayFinishCallender->Open();
}

bool UIManager::OnDayFinishCalenderIsClosed() const { return _ondayFinishCallender->IsClose(); }

// Windows

template <class T>
T& UIManager::Made(Ref<T>& window, Id<UIASSETPATH> pathId) {
	// Creates the window at the first call or after Hide, and returns the existing one otherwise.
	// A second request thus goes to the same window and doesn't stack another on top.
	if (!window) window = Make(pathId)->template Get<T>();
	return *window;
}

template <class T>
void UIManager::Hide(Ref<T>& window) {
	if (window) window->Host().Destroy();
	// Cleared so that the next Made creates a fresh window and the IsShowing checks report false.
	window = nullptr;
}

void UIManager::OpenCommonDialog(DialogRequest request) {
	Made(_commonDialog, UIASSETPATH::CommonDialog).Open(std::move(request));
}

void UIManager::OpenCommonDialog(int32_t tableId, DialogClosed dialogClosed, int32_t questId,
								 CommonUIFade::OrderType orderType, bool showCheckBox,
								 DialogTapCheckBox checkBoxCallback) {
	const COMMONDIALOGPARAM& row = TableAccessor::CommonDialogParam()->Item(tableId);
	// The message is turned into text here, while title and picture are passed on as the row holds
	// them. Designated initialisers must follow the order in which DialogRequest declares its
	// members.
	OpenCommonDialog({.text = UIUtil::Message(row.mes_id),
					  .type = DialogType(row.dialog_type),
					  .defaultButton = DialogButton(row.default_button),
					  .closed = std::move(dialogClosed),
					  .enableCancel = row.enable_cancel != 0,
					  .enableFade = row.enable_fade != 0,
					  .title = row.title_mes_id,
					  .picture = row.image_path,
					  .questId = questId,
					  .orderType = orderType,
					  .showCheckBox = showCheckBox,
					  .checkBoxTapped = std::move(checkBoxCallback)});
}

void UIManager::SetTextAlignmentCommonDialog(Alignment alignment) {
	// If there is no dialog yet, this creates one without opening it. OpenCommonDialog then reuses
	// it, which is how the alignment reaches the next dialog.
	Made(_commonDialog, UIASSETPATH::CommonDialog).SetTextAlignment(alignment);
}

// Not over the ending, and not while something covers the screen, unless the player is being asked there.
static bool CanAskForPad(const UIManager& ui) {
	const IFadeManager& fade = AlwaysOnDisplayUIContainer::FadeManager();
	// If the screen has finished fading to black while a tips dialog shows, the player can be
	// asked. With the same black screen and no dialog they can't, and while a fade is still
	// running they can't in either case.
	const bool isAsked = ui.IsShowingTipsDialog() || ui.IsShowingCommonDialog() ||
						 EnvironmentManager::Instance()->IsActiveInputDayResult();
	return scene::SceneChanger::Instance()->CurSceneType() != scene::SceneChanger::SceneType::Endroll &&
		   !AlwaysOnDisplayUIContainer::LoadingScreen().IsOpen() && fade.IsFinish() && (!fade.IsBlackout() || isAsked);
}

Ref<SceneObject> UIManager::OpenDeviceReconnectDialog(SceneObject& parent) {
	if (!CanAskForPad(*this)) return nullptr;
	// Placed below the caller's object instead of the root, and not kept in a member, so Made and
	// Hide don't manage it.
	auto dialog = Make(UIASSETPATH::DeviceReconnectDialog, &parent);
	dialog->Get<DeviceReconnectDialog>()->Open();
	return dialog;
}

void UIManager::HideCommonDialog() { Hide(_commonDialog); }
// A dialog that exists but has been closed doesn't count as showing.
bool UIManager::IsShowingCommonDialog() const { return _commonDialog && !_commonDialog->IsClosed(); }

void UIManager::OpenTipsDialog(TIPSDIALOGPARAM::Defs tableIdx, DialogClosed dialogClosed) {
	TipsDialog& dialog = Made(_tipsDialog, UIASSETPATH::TipsDialog);
	// Activated before it opens, since a window left over from an earlier use may be inactive.
	// IsShowingTipsDialog goes by this state.
	dialog.Host().SetActive(true);
	dialog.Open(tableIdx, std::move(dialogClosed));
}

void UIManager::HideTipsDialog() { Hide(_tipsDialog); }
bool UIManager::IsShowingTipsDialog() const { return _tipsDialog && _tipsDialog->Host().IsActive(); }
bool UIManager::IsTipsDialogWaiting() const { return _tipsDialog && _tipsDialog->WaitsForPlayer(); }

void UIManager::OpenInputFieldDialog(const std::string& defaultText, InputFieldDialogClosed dialogClosed,
									 bool enableCancel, bool enableFade, int32_t titleId) {
	InputFieldDialog& dialog = Made(_inputFieldDialog, UIASSETPATH::InputFieldDialog);
	// A reused window may be inactive, as with the tips dialog.
	dialog.Host().SetActive(true);
	dialog.Open(defaultText, std::move(dialogClosed), enableCancel, enableFade, titleId);
}

void UIManager::HideInputFieldDialog() { Hide(_inputFieldDialog); }

void UIManager::OpenPopUpWindow(int32_t msgId, float time, int32_t sortOrder, Delegate<void()> onClose) {
	Made(_popupWindow, UIASSETPATH::PopUpWindow).Open(msgId, time, sortOrder, std::move(onClose));
}

void UIManager::ClosePopUpWindow() {
	// Unlike the Hide methods this keeps the window, and the next OpenPopUpWindow uses it again.
	if (_popupWindow) _popupWindow->Close();
}

void UIManager::SetActivePopUpWindow(bool isActive) {
	if (_popupWindow) _popupWindow->SetActive(isActive);
}

// No window counts as closed, so code that waits for the closing doesn't wait for a window that
// was never made.
bool UIManager::IsClosedPopUpWindow() const { return !_popupWindow || _popupWindow->IsHide(); }

// Needs the fade that InstantiateUICanvas_DontDestroy creates.
void UIManager::CommonUIFade_In(CommonUIFade::OrderType orderType) { _commonUIFade->In(orderType); }
void UIManager::CommonUIFade_Out() {
	if (_commonUIFade) _commonUIFade->Out(); // a window may outlive it when the game ends
}
bool UIManager::CommonUIFade_IsFinishFade() const { return _commonUIFade->IsFinishFade(); }

// Input

void UIManager::SetAction() {
	// Filled once, at the first request for an action, and kept from then on.
	if (!_actionSet.empty()) return;
	for (int32_t i = 0; i < int32_t(UIAction::Max); i++) {
		// The enumerator's own name is the search key, so renaming one in UIAction breaks the
		// lookup unless the input action is renamed too. Max only ends the count: the values 0 to
		// 6 are the seven actions.
		_actionSet[UIAction(i)] = UIUtil::GetAction(EnumName(UIAction(i)));
	}
}

Ref<InputAction> UIManager::GetAction(UIAction action) {
	SetAction();
	// Throws for a value outside the set, such as Max.
	return _actionSet.at(action);
}
