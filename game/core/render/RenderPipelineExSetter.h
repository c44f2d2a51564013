#pragma once

// Chooses how finely shadows are drawn: on the field they reach far, elsewhere they are near.
namespace RenderPipelineExSetter {

void ChangeShadowParam(bool isFieldMap);

}
