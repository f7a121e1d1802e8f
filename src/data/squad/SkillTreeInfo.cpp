/*
 * Finds the places of a skill tree through an index on the tree's id: either the whole tree, or
 * the first row in it whose column and step both match.
 */
#include "data/squad/SkillTreeInfo.h"

TABLE(SkillTreeInfo);

static const RowIndex byTree(&SkillTreeInfo::SkillTreeID);

const std::vector<const SkillTreeInfo*>& SKILL_TREE_INFO::Get(std::string_view treeID) { return byTree[treeID]; }

const SkillTreeInfo* SKILL_TREE_INFO::Get(std::string_view treeID, int treeNum, int stepNum) {
  return byTree.First(treeID,
                      [&](const SkillTreeInfo& row) { return row.TreeNum() == treeNum && row.StepNum() == stepNum; });
}
