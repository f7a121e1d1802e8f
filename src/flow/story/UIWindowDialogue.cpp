#include "flow/story/UIWindowDialogue.h"

#include "combat/character/IChar.h"
#include "combat/rules/Interaction.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Labels.h"
#include "core/view/Layout.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "flow/story/UIItemDialogueMenu.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/portraits/ICharRT.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIChar.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowDialogue);

namespace {

constexpr std::string_view WholeSquad = "All";
constexpr float BackdropAlpha = 210 / 255.f, BottomY = -210;
constexpr float SecondsPerLetter = 0.03f;
constexpr size_t ChoicesInView = 4;

// A letter is read in one piece, from paper that is as high as its lines.
constexpr struct PageLook {
  int Lines;
  float Top, Bottom;  // the room above and below the words
  Color Name, Words;
} Speech{3, 60, 12, Color::Hex(0xFFB627), Color::Hex(0xF1E8D2)},
    Letter{5, 72, 24, Color::Hex(0x8A2A28), Color::Hex(0x17181F)};
constexpr float LineHeight = 42.5f;

void ShowPortrait(UIChar& portrait, std::string_view charID, Vec2 pos) {
  UiRect::Of(portrait.Host())->AnchoredPosition(pos);
  portrait.SetPublic(charID, true);
  // Those who wait on a map are drawn facing left, which here is away from their own words.
  const bool looksAway = dynamic_cast<const INPCRT*>(portrait.CharRT.Get()) != nullptr;
  portrait.Host().LocalScale(Vec3(looksAway ? -1 : 1, 1, 1));
}

}  // namespace

bool UIWindowDialogue::IsEnd() const { return Data && Data->NextDialogueID == "End"; }

void UIWindowDialogue::Show(IChar* owner, std::string_view npcID, const DialogueInfo* data, bool bottom,
                            std::function<void(bool)> endCallback) {
  IsSimple = false;
  Bottom = bottom;
  Main->Tint.a = bottom ? 0 : BackdropAlpha;
  Util::SetYLocalPos(&Bg->Host(), bottom ? BottomY : 0);
  Owner = owner;
  NPCID = npcID;
  Data = data;
  EndCallback = std::move(endCallback);
  if (!data) return;

  if (const std::string facility = NPC_INFO::GetUpgradeTarget(NPCID); !facility.empty()) USER::GetNPC(facility, true);
  Show();
  UpdateChar();
  UpdateMenu();
  UpdateContents();
}

void UIWindowDialogue::ShowSimple(std::string_view dialogueID, bool bottom) {
  const DialogueInfo* const data = DIALOGUE_INFO::Get(dialogueID);
  if (!data) return;
  Show(nullptr, {}, data, bottom, {});
  IsSimple = true;
}

void UIWindowDialogue::Close() {
  if (const auto callback = std::exchange(EndCallback, nullptr)) callback(IsEnd());
  Pages.TypeWritter.Stop();
  DisableRT();
  CharRTManager::Inst().RemoveNPC();
  UIWindow::Close();
}

void UIWindowDialogue::UpdateChar() {
  const bool isSquad = Data->CharID == WholeSquad;
  Util::SetActive(CharImgBack, isSquad);
  Util::SetActive(CharImgFront, isSquad);
  if (isSquad) {
    ShowPortrait(*CharImg, "10003", {37, -189});
    ShowPortrait(*CharImgBack, "10005", {-102, -70});
    ShowPortrait(*CharImgFront, "10004", {-141, -222});
  } else {
    ShowPortrait(*CharImg, Data->CharID(), {-50, -150});
  }
  CharName->Text = SpeakerName();
}

// A letter has its address where others have their name.
bool UIWindowDialogue::IsLetter() const { return Data->CharName().starts_with("LETTER_"); }

std::string UIWindowDialogue::SpeakerName() const {
  if (!Data->CharName.Empty()) return STRING::Get(Data->CharName());
  if (Data->CharID == WholeSquad) return STRING::Get("text_char_name_all");
  if (const NPCInfo* const npc = NPC_INFO::Get(Data->CharID())) return STRING::Get(npc->NPCName());
  // A boss speaks in talks that the leader owns, and would go by her name.
  if (const MonsterInfo* const foe = MONSTER_INFO::Get(Data->CharID())) return STRING::Get(foe->Name());
  return Owner ? Owner->GetName() : "";
}

void UIWindowDialogue::DisableRT() {
  for (UIChar* const portrait : {CharImg.Get(), CharImgBack.Get(), CharImgFront.Get()}) portrait->DisableRT();
}

void UIWindowDialogue::UpdateContents() {
  Pages.MaxLine = (IsLetter() ? Letter : Speech).Lines;
  Pages.Set(*Contents, STRING::Get(Data->Lines()));
  UpdatePage();
  PlayContents();
}

void UIWindowDialogue::UpdatePage() {
  const PageLook& look = IsLetter() ? Letter : Speech;
  const int lines = IsLetter() ? Util::GetLabelLine(Contents) : look.Lines;
  Extension::SetHeight(*Page, look.Top + static_cast<float>(lines) * LineHeight + look.Bottom);
  Contents->Area().AnchoredPosition({0, -look.Top});
  Contents->Tint = look.Words;
  CharName->Tint = Next->Tint = look.Name;
  Util::SetActive(Spoken, !IsLetter());
  Util::SetActive(Written, IsLetter());
}

void UIWindowDialogue::PlayContents() {
  Util::SetActive(Next, false);
  Pages.Play(*Contents, SecondsPerLetter).OnEnd(Bind(this, &UIWindowDialogue::StopTyping));
}

void UIWindowDialogue::StopTyping() {
  Pages.LastClickTime = Time::RealNow();
  if (Pages.HasPage() || Data->IsAuto) return Util::SetActive(Next, true);
  if (MenuItems.empty()) return;
  IsSimple ? Util::SetActive(Next, true) : ShowMenu();
}

void UIWindowDialogue::UpdateMenu() {
  Util::SetActive(MenuRect, false);
  for (UIItemDialogueMenu* const item : std::exchange(MenuItems, {}))
    if (item) item->Remove();
  for (const DialogueSelectData& choice : DIALOGUE_INFO::GetSelectDatas(*Data)) {
    auto* const item = ObjectPool::Spawn<UIItemDialogueMenu>(&MenuNode->Host());
    if (!item) continue;
    if (choice.Type == eSelectType::Exit) item->SetExit(choice, Bind(this, &UIWindowDialogue::Close));
    if (choice.Type == eSelectType::Dialogue) item->SetDialogue(choice, Bind(this, &UIWindowDialogue::OnDialogue));
    if (choice.Type == eSelectType::Function) item->SetFunction(choice, Bind(this, &UIWindowDialogue::OnFunction));
    MenuItems.emplace_back(item);
  }
}

void UIWindowDialogue::ShowMenu() {
  Util::SetActive(MenuRect, true);
  RebuildLayoutGroups();
  Extension::SetAmount(*MenuRect, 0);
  MenuRect->Enabled(MenuItems.size() > ChoicesInView);
}

void UIWindowDialogue::OnNext() {
  if (!Pages.Tap([this] { PlayContents(); })) return;
  if (!Data->IsAuto) {
    if (IsSimple && !MenuItems.empty()) Close();
  } else if (IsEnd()) {
    Close();
  } else {
    OnDialogue(Data->NextDialogueID());
    SoundManager::Inst().PlaySound("S_UI_DIALOGUE_NEXT");
  }
}

void UIWindowDialogue::OnDialogue(std::string_view dialogueID) {
  DisableRT();
  if (IsSimple) return ShowSimple(dialogueID, Bottom);
  MissionManager::Inst().ShowDialogue(Owner, NPCID, dialogueID, Bottom, EndCallback);
}

void UIWindowDialogue::OnFunction(eFunction function) {
  const std::string npcID = NPCID;  // whoever is told of the end may open another dialogue
  Close();
  GameUtil::OnFunction(function, npcID);
}
