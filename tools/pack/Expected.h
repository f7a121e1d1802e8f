#pragma once

namespace Pack {

class Packer;

// `content/expected.toml` lists names that a later step of the work builds:
//   ["squad in the field"]
//   template = ["Prefab/TeamChar"]
// They are accepted where content refers to them, and refused in the list once they exist.
void ReadExpected(Packer& packer);
void CheckExpected(Packer& packer);

}  // namespace Pack
