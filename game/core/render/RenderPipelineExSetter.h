#pragma once

// Sets the shadows' distance and resolution: far on the field, near and finer elsewhere.
namespace RenderPipelineExSetter {

void ChangeShadowParam(bool isFieldMap);

}
