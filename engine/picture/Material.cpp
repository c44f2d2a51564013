/*
 * Creates materials, copies them and reads them from content files. The loader takes the shader's
 * name first, because the material's constructor loads the shader and the check of the other
 * fields asks that shader which properties it reads. The fields then fill the inherited Properties
 * or the material's own settings, and an unknown one is reported through Fail.
 */
#include "engine/picture/Material.h"

#include "engine/assets/Assets.h"
#include "engine/assets/ContentValue.h"
#include "engine/assets/ContentVector.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Owned.h"
#include "engine/picture/Gl.h"
#include "engine/picture/ImageFile.h"
#include "engine/picture/Standards.h"
#include "engine/picture/shapes/ColorSlots.h"

Material::Material(std::string_view shader, std::string_view name) : _name(name), _shader(Shader::Load(shader)) {}

// The assignment through Properties carries over just the values, so the remaining settings are
// copied one by one. A new field of Material must be added here too.
Material* Material::Copy() const {
	auto* copy = new Material(_shader->name, _name);
	static_cast<Properties&>(*copy) = *this;
	copy->_blend = _blend;
	copy->_order = _order;
	copy->_twoSided = _twoSided;
	return copy;
}

const std::string& Material::ShaderName() const { return _shader->name; }

bool Material::HasProperty(PropertyId id) const {
	for (PropertyId known : _shader->properties) {
		if (known == id) return true;
	}
	return Has(id);
}

std::string Material::Describe() const { return "material " + _name; }

Ref<Material> Material::Default() { return Standards::Get().lit.get(); }

class MaterialLoader {
public:
	// The first Material in the file wins, and a file without one gives null.
	static Object* Load(const std::string& path, std::string_view key) {
		if (!ContentFile::IsOne(path)) return nullptr;
		for (const ContentValue& value : ContentFile::Read(path)) {
			if (value.IsCall("Material")) return Read(value, key);
		}
		return nullptr;
	}

private:
	static Material* Read(const ContentValue& value, std::string_view key) {
		std::string shader = "Lit";
		if (const ContentValue* named = value.Find("shader")) shader = named->Text();
		std::string name(value.Label());
		// An unnamed material is named after its key. Owned holds it until release() hands it to
		// the caller.
		Owned<Material> material(new Material(shader, name.empty() ? ImageFile::NameOf(key) : name));
		for (const ContentValue& field : value.fields) {
			// A name with an underscore goes to SetProperty even when the shader doesn't know it,
			// so that a misspelt property gets the message that names the shader.
			if (field.name.starts_with('_') || material->HasProperty(PropertyId(field.name))) {
				SetProperty(*material, field);
			} else if (field.name == "blend") {
				if (!ParseEnumName(field.Text(), material->_blend)) field.Fail("no such way to blend: " + field.text);
			} else if (field.name == "slots") {
				for (const ContentValue& slot : field.fields)
					ColorSlots::SetOwn(*material, slot.name, Tones::Read(slot));
			} else if (field.name == "order") {
				material->_order = field.Integer();
			} else if (field.name == "twoSided") {
				material->_twoSided = field.Boolean();
			} else if (field.name != "shader") {
				field.Fail("a material has no '" + field.name + "'");
			}
		}
		return material.release();
	}

	// The form of the value picks the type: 0.04 becomes a float, a table of one to four numbers a
	// vector, '#6FB7C8C0' a colour, and other text the path of a texture, which is loaded at once.
	static void SetProperty(Material& material, const ContentValue& field) {
		PropertyId id(field.name);
		if (!material.HasProperty(id)) {
			field.Fail("the shader " + material.ShaderName() + " reads no '" + field.name + "'");
		}
		if (field.Is(ContentValue::Kind::Number)) {
			material.SetFloat(id, float(field.number));
		} else if (field.Is(ContentValue::Kind::Table)) {
			material.SetVector(id, content::ReadNumbers(field, 1, 4));
		} else if (field.Text().starts_with('#')) {
			material.SetColor(id, content::ReadColor(field));
		} else {
			material.SetTexture(id, Assets::LoadNow<Texture>(field.text));
		}
	}
};
ASSET_LOADER(Material, MaterialLoader::Load)
