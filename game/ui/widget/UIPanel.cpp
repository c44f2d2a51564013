/*
 * Shows or hides the panel by switching its whole scene object.
 */
#include "game/ui/widget/UIPanel.h"

#include "engine/world/SceneObject.h"

void UIPanel::Show() { Host().SetActive(true); }
void UIPanel::Hide() { Host().SetActive(false); }
