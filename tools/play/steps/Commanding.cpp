/*
 * Adds script steps that set off a member's active skill or change the squad's formation, and that
 * throw if the skill is refused or the formation is unknown.
 */
#include <stdexcept>

#include "combat/registry/CharManager.h"
#include "data/squad/FormationInfo.h"
#include "tools/play/Arena.h"
#include "tools/play/Script.h"
#include "units/squad/TeamChar.h"

// These steps give the squad its orders directly, without a finger on the controls.
namespace {

using Step = Script::Step;
using Words = const Script::Words&;

void Skill(Script&, Words w) {
  if (!Arena::Member(w.Text(0)).PlayActiveSkill(0)) throw std::runtime_error("the skill was refused");
}

void Formation(Script&, Words w) {
  const FormationInfo* const row = FORMATION_INFO::Get(w.Text(0));
  if (!row) throw std::runtime_error("there is no such formation");
  // The type in the row decides who carries it out: CP formations are played by the `CharManager`,
  // all others go through the change of formation.
  if (row->FormationType == eFormationType::CP)
    CharManager::Inst().PlayFormation(row);
  else
    FORMATION_INFO::OnChangeFormation(*row);
}

const Step steps[] = {
    {"skill CHAR", "sets off his active skill", Skill},
    {"formation ID", "has the squad take it up, for good or for its duration", Formation},
};

}  // namespace
