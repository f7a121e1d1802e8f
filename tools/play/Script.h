#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "tools/play/Play.h"
#include "tools/play/Tape.h"

// A script gives the steps of a game as text, one a line or parted by ";", with "#" before a remark:
//
//   join 10002; world Zone_X10Y15 -40,0
//   stick 1,0; strip 8 0.1
//
// `tools/shot` lists the steps there are. Each registers itself from a .cpp in `steps/`.
class Script {
 public:
  // `Words` are what follows the name of a step. Asking for a word that is missing or of the wrong kind throws.
  class Words {
   public:
    explicit Words(std::vector<std::string_view> words) : words_(std::move(words)) {}
    size_t Count() const { return words_.size(); }
    std::string Text(size_t index) const;
    float Number(size_t index) const;
    int Whole(size_t index, int ifLeftOut) const;
    Vec2 Point(size_t index) const;  // A point is written "3,-2".

   private:
    std::vector<std::string_view> words_;
  };

  struct Step {
    using Work = std::function<void(Script&, const Words&)>;
    // The form begins with the step's name: "wait SECONDS".
    Step(std::string_view form, std::string_view meaning, Work work);
  };
  // A step that is refused at the title.
  struct WorldStep : Step {
    WorldStep(std::string_view form, std::string_view meaning, Work work);
  };

  explicit Script(Play& game) : Game(game) {}
  void Run(std::string_view steps);  // A step that fails throws with its name.
  static std::string Help();

  Play& Game;
  std::vector<Image> Pictures;  // The steps have taken these pictures.
  std::optional<Tape> Sound;    // What is heard is kept only where somebody wants it.
};
