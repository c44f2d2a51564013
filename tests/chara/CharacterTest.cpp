/*
 * Checks how characters look in a running game: that their models hold the parts the game asks for
 * by name, and that faces, chosen looks, fading, turned heads and held items follow what was
 * requested. Expressions are read back as blend shape weights of the face mesh, colours and fades
 * as values of the body's material. Loading and fading take time, so several tests make requests
 * in quick succession, let time pass and then expect the last request to have won.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/picture/Material.h"
#include "engine/picture/MeshRenderer.h"
#include "engine/picture/shapes/ColorSlots.h"
#include "game/chara/BuffController.h"
#include "game/chara/CharacterUtil.h"
#include "game/chara/looks/ChangedByStory.h"
#include "game/chara/looks/CharaCustomizeController.h"
#include "game/chara/looks/CharacterDitherController.h"
#include "game/chara/looks/LookAtController.h"
#include "game/core/state/GameInfo.h"
#include "game/masterdata/TableAccessor.h"
#include "game/player/PlayerInfo.h"
#include "masterdata/CharacterAsset.h"
#include "masterdata/CustomizeModelPath.h"
#include "tests/chara/Stage.h"

#include <gtest/gtest.h>

namespace {

// The shape is looked up by name in the face's own mesh, because the index that BlendWeight takes
// belongs to that mesh. A shape in full force has the weight 100.
float Weight(chara::CharacterBase& who, std::string_view shape) {
	const MeshRenderer& face = *who.GetBone("face_mdl")->Get<MeshRenderer>();
	return face.BlendWeight(face.GetMesh()->FindBlendShape(shape));
}

bool ShowsFaceEffect(chara::CharacterBase& who) {
	// Face effects hang directly below the face. One that is switched off does not count, so an
	// effect may stay attached after it has ended.
	for (const SceneObject* child : who.GetBone("face_mdl")->Children()) {
		if (child->IsActive() && child->Name().starts_with("EF_FACE")) return true;
	}
	return false;
}

TEST(Figures, EveryModelHasWhatTheGameLooksUpInAtMostTwoDraws) {
	PlayedGame game;
	std::vector<std::string> keys;
	for (const CHARACTERASSET& row : *TableAccessor::CharacterAsset()) keys.emplace_back(row.template_name);
	for (int row = CUSTOMIZEMODELPATH::Men01; row <= CUSTOMIZEMODELPATH::Wmn10; row++)
		keys.emplace_back(TableAccessor::CustomizeModelPath()->template_name(row));
	// Rows without a model give an empty key, which could not be loaded.
	std::erase(keys, "");

	const std::vector<const char*> person = {
		"RightHand_Attach", "LeftHand_Attach", "Head",      "Spine0",      "Spine1",          "LeftToe", "RightToe",
		"eye_mdl",          "eyebrow_mdl",     "mouth_mdl", "head_OP_mdl", "BoneCloth_Skirt", "body_mdl"};
	const std::vector<const char*> beast = {"Head",  "L_Hand",          "R_Hand",    "L_Toe",
											"R_Toe", "AnimalCollision", "Body_Joint"};
	const std::vector<const char*> fish = {"Spine_00", "Body_Joint", "EffectPosition_ef_fishingsplash_01"};
	for (const std::string& key : keys) {
		const Ref<SceneObject> model = Assets::LoadNow<SceneObject>(key);
		ASSERT_TRUE(model) << key;
		const bool isPerson = key.find("people") != key.npos;
		// The kind is told from the path alone: people first, then fish, and whatever is left must
		// have the parts of a beast. A model in another folder is therefore held to another list.
		for (const char* name : isPerson ? person : key.find("Fish") != key.npos ? fish : beast)
			EXPECT_TRUE(model->Find(name)) << key << " lacks " << name;
		std::size_t draws = 0, triangles = 0;
		for (const Ref<MeshRenderer>& renderer : model->GetAllBelow<MeshRenderer>()) {
			// What the story puts out, exchanges or lends for a day is a prop, however close to the body.
			if (renderer->Host().Name() == "HeadLamps" || renderer->Host().GetAbove<chara::ChangedByStory>()) continue;
			// Each section of a mesh is drawn by itself, so the sections of all renderers together
			// are the draws. Three indices make a triangle.
			draws += renderer->GetMesh()->sections.size();
			triangles += renderer->GetMesh()->indices.size() / 3;
		}
		EXPECT_LE(draws, 2u) << key;
		EXPECT_LT(triangles, 9500u) << key;
	}
}

TEST(Faces, FadeFromOneExpressionToTheNextAndWaitForTheLastWord) {
	Stage game;
	chara::CharacterBase& villager = game.Call(CHARACTERPARAM::Mb_adl_W_01_01);
	villager.ChangeFace(FACEPARAM::Smile);
	// Three frames are too few for a fade to finish, so each new face finds the one before still
	// on its way.
	game.Frames(3);
	villager.ChangeFace(FACEPARAM::Sad); // cuts into the fade
	game.Frames(3);
	villager.ChangeFace(FACEPARAM::Surprise);
	villager.ChangeEyeMove(EYEMOVEPARAM::LeftUpper);
	game.Seconds(0.5f);
	for (const std::string part : {"eye_mdl", "eyebrow_mdl", "mouth_mdl"}) {
		EXPECT_EQ(Weight(villager, part + ".Smile") + Weight(villager, part + ".Sad"), 0) << part;
		EXPECT_EQ(Weight(villager, part + ".Surprise"), 100) << part;
	}
	// Looking to the upper left is made of two shapes at once, each at 100, hence 200.
	EXPECT_EQ(Weight(villager, "eye_mdl.LookUp") + Weight(villager, "eye_mdl.LookLeft"), 200);

	villager.StartTalk();
	// The new mouth is asked for in the middle of talk. It must neither show while the mouth is
	// moving nor be forgotten, but appear once the talk has stopped.
	villager.ChangeMouth(FACEPARAM::Proud);
	game.WaitUntil("the mouth opens", [&] { return Weight(villager, "mouth_mdl.TalkPosi") > 50; }, 1);
	EXPECT_EQ(Weight(villager, "mouth_mdl.Surprise") + Weight(villager, "mouth_mdl.Proud"), 0);
	villager.StopTalk();
	game.Seconds(0.5f);
	EXPECT_EQ(Weight(villager, "mouth_mdl.Proud"), 100);
	EXPECT_EQ(Weight(villager, "mouth_mdl.TalkPosi"), 0);
}

TEST(Faces, BlinkExceptInSleep) {
	Stage game;
	chara::CharacterBase& villager = game.Call(CHARACTERPARAM::Ch_Aut_01_01);
	// A lid more than half closed counts as a blink.
	const auto blinks = [&] { return Weight(villager, "eye_mdl.Blink") > 50; };
	game.WaitUntil("it blinks", blinks, 5);
	villager.ChangeFace(FACEPARAM::Sleep);
	// Eight seconds are longer than the five within which a waking face has to blink, so a mere
	// pause between two blinks does not pass for sleep.
	EXPECT_FALSE(game.Within(8, blinks));
	villager.ChangeFace(FACEPARAM::Normal);
	game.WaitUntil("it blinks again", blinks, 5);
}

TEST(Faces, ThePlayersShowsTheirConditionUnlessAScriptSaysOtherwise) {
	Stage game;
	chara::Player& player = game.Player();
	PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	profile.SetHp(50);
	game.Seconds(0.5f);
	EXPECT_EQ(Weight(player, "eye_mdl.Hot"), 100);
	EXPECT_FALSE(ShowsFaceEffect(player));

	player.ChangeFace(FACEPARAM::Smile);
	// The lock gives the player the cold without a cause in the game. The face stays with the
	// script's Smile, while the effect shows all the same.
	profile.Buffs[BUFFPARAM::Cold].IsLock = true;
	game.Seconds(0.5f);
	EXPECT_EQ(Weight(player, "eye_mdl.Smile"), 100);
	EXPECT_TRUE(ShowsFaceEffect(player));

	// Normal does not mean an empty face here: it hands the face back to the player's condition,
	// which is now the cold.
	player.ChangeFace(FACEPARAM::Normal);
	game.Seconds(0.5f);
	EXPECT_EQ(Weight(player, "eye_mdl.Cold"), 100);

	profile.Buffs[BUFFPARAM::ColdResistance].IsLock = true;
	// Putting an option mesh on and off again within one frame must not bring the effect back, as
	// the resistance now outweighs the cold.
	player.ChangeOptionMesh(chara::OptionMeshType::Shy);
	player.ChangeOptionMesh(chara::OptionMeshType::None);
	game.Seconds(0.5f);
	EXPECT_FALSE(ShowsFaceEffect(player));
}

TEST(Looks, FollowTheLastChoiceAndSurviveNumbersThatAreNoChoice) {
	Stage game;
	PlayerInfo& profile = GameInfo::Instance()->PlayerInfo();
	// Starts a change to whatever the profile says at that moment, waits until all parts have
	// arrived, and reads the light tone of the hair from the body's material. Reading sooner could
	// give the colour of the look before.
	const auto hairAfterChange = [&] {
		game.Player().ChangeCustomize();
		game.WaitUntil("it has changed", [&] { return !game.Player().CustomizeCtrl()->IsChangingAll(); });
		return ColorSlots::Get("hair", game.Player().GetBone("body_mdl")->Get<MeshRenderer>()->SharedMaterial().Get())
			.light;
	};
	const Color first = hairAfterChange();
	profile.HairType = 11;
	const Color blue = hairAfterChange();
	EXPECT_GT(blue.b, blue.r);

	profile.HairType = 6; // its swatches have to load, while those of the next choice are at hand
	game.Player().ChangeCustomize();
	// The profile changes while the sixth choice is still on its way. If that one arrives last, it
	// must not paint over the eleventh.
	profile.HairType = 11;
	EXPECT_EQ(hairAfterChange(), blue);

	// 64 lies beyond the choices of all four. The hair must return to the colour the game began
	// with, and the path to the first woman's model.
	profile.HairType = profile.SkinType = profile.EyeType = profile.FashionType = 64;
	EXPECT_EQ(hairAfterChange(), first);
	EXPECT_EQ(CharacterUtil::GetTemplatePath(CHARACTERPARAM::Player_Female), "Assets/models/people/Wmn01.prefab");
}

TEST(Dither, FadesOneCharacterAloneAndTakesItsShadowAway) {
	Stage game;
	// Two villagers of the same kind come from the same model, so a fade written into a material
	// they share would show on both.
	chara::CharacterBase &one = game.Call(CHARACTERPARAM::Mb_adl_M_01_01),
						 &twin = game.Call(CHARACTERPARAM::Mb_adl_M_01_01);
	const auto body = [](chara::CharacterBase& who) { return who.GetBone("body_mdl")->Get<MeshRenderer>(); };
	const auto fade = [&](chara::CharacterBase& who) {
		return body(who)->SharedMaterial()->GetFloat("_scriptFadeRate");
	};
	one.DitherCtrl()->StartDitherVanish(1).Forget();
	game.Seconds(0.5f);
	EXPECT_NEAR(fade(one), -0.75f, 0.1f);
	EXPECT_EQ(fade(twin), 0);
	// Halfway through the fade the body still counts as present; only the end of it takes the
	// shadow away and hides the figure.
	EXPECT_TRUE(body(one)->CastsShadow() && !one.DitherCtrl()->IsHide());
	game.Seconds(0.6f);
	EXPECT_TRUE(one.DitherCtrl()->IsVanished() && one.DitherCtrl()->IsHide() && !body(one)->CastsShadow());

	// The appearance follows within the same frame. Waiting 1.5 seconds outlasts the vanishing of
	// one second, so that if it were still running it would be seen.
	one.DitherCtrl()->StartDitherVanish(1).Forget();
	one.DitherCtrl()->DitherAppearNoAnim();
	game.Seconds(1.5f);
	EXPECT_EQ(fade(one), 0);
	EXPECT_TRUE(body(one)->CastsShadow() && !one.DitherCtrl()->IsHide());
}

TEST(LookAt, TurnsTheHeadInTimeAndWithinItsLimit) {
	Stage game;
	chara::Player& player = game.Player();
	const auto turn = [&] {
		// The head's direction is laid flat first, so that a nod does not count as a turn. Angles
		// to the right are positive.
		return SignedAngle(player.Host().Forward(), player.HeadTrans()->Forward().Flat(), Vector3::Up);
	};
	player.LookAtController()->LookAtAngleTime(-60, 0, 1);
	game.Seconds(0.5f);
	// Half of the second has passed, so the head should be about halfway to -60.
	EXPECT_NEAR(turn(), -30, 9);

	const Ref<SceneObject> behind = SceneObject::Create("Behind");
	// The point lies 3 units behind and half a unit to the right, some 170 degrees round. The head
	// has to stop at its limit of about 70, on the nearer side.
	behind->SetPosition(player.Host().ToWorld({0.5f, 1, -3}));
	player.LookAtController()->LookAtTarget(behind);
	game.Seconds(3);
	EXPECT_NEAR(turn(), 70, 9);
}

TEST(Hands, KeepOnlyWhatWasAskedForLast) {
	Stage game;
	chara::Player& player = game.Player();
	const SceneObject& hand = *player.RightHandTrans();
	player.AttachItem(STAGEOBJECTMODEL::Hoe_03, false);
	// Taken away before a frame has run: a model that arrives late must not end up in the hand.
	player.DetachItem(false);
	game.Seconds(0.5f);
	EXPECT_EQ(hand.ChildCount(), 0);

	// The axe must give way to the hoe, and asking for the same hoe twice must not put two of them
	// in the hand.
	for (const auto model : {STAGEOBJECTMODEL::Axe_03, STAGEOBJECTMODEL::Hoe_04, STAGEOBJECTMODEL::Hoe_04})
		player.AttachItem(model, false);
	game.Seconds(0.5f);
	ASSERT_EQ(hand.ChildCount(), 1);
	EXPECT_EQ(hand.Child(0).Name(), "Hoe_04");
}

}
