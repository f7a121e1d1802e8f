/*
 * Plays a conversation one row at a time. Show takes a row, sets its faces, builds its choices out
 * of sight and starts typing its words; when the typing ends, StopTyping brings up either the
 * marker for the next tap or the choices. Taps reach OnNext, the arrow keys are read in OnFrame,
 * and a chosen answer comes back through OnDialogue, OnFunction or Close. Nearly all of these read
 * Data without asking whether it is there, so a row must have been shown first.
 */
#include "flow/story/UIWindowDialogue.h"

#include <algorithm>

#include "combat/character/IChar.h"
#include "combat/rules/Interaction.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Layout.h"
#include "data/npcs/NPCInfo.h"
#include "engine/device/Input.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Shortcut.h"
#include "engine/ui/UiImage.h"
#include "flow/story/UIItemDialogueMenu.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/portraits/ICharRT.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIChar.h"
#include "world/map/PlacePicture.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/NPC.h"

COMPONENT(UIWindowDialogue);

namespace {

constexpr std::string_view WholeSquad = "All";
constexpr float BackdropAlpha = 210 / 255.f, BottomY = -210;
constexpr float MenuBelowPanel = -254, MenuAbovePanel = 154;
constexpr float SecondsPerLetter = 0.03f;
constexpr size_t ChoicesInView = 4;
constexpr int ChoicesInRow = 2;
constexpr double ChoicesRest = 0.4;  // Whoever taps on through the words mustn't answer before he has seen the choices.
constexpr float InGroup = 0.62f;     // the size of each face where three share the room of one
constexpr float PlaceScale = 120;    // units of the interface to a map unit
constexpr float PlaceAboveLeader = 1.2f;  // What is worth seeing stands behind who talks.

// A letter is read from paper that lies below the face of who reads it out.
constexpr struct PageLook {
  float Top, Height;
  float Left, Width, BelowTop;  // of the words
  Color Name, Words;
} Speech{50, 200, 376, 744, 60, Color::Hex(0xFFB627), Color::Hex(0xF1E8D2)},
    Letter{-40, 224, 0, 960, 72, Color::Hex(0x8A2A28), Color::Hex(0x17181F)};
constexpr float NameBelowTop = 16;

void ShowPortrait(UIChar& portrait, std::string_view charID, Vec2 pos, float size = 1) {
  UiRect::Of(portrait.Host())->AnchoredPosition(pos);
  // Held before SetPublic, since the portrait may have no picture of its own afterwards.
  const std::shared_ptr<Texture> before = portrait.Img->Picture;
  portrait.SetPublic(charID, true);
  // A new face takes a moment to be drawn, and without the one before there would be nobody meanwhile.
  if (portrait.CharRT && !portrait.Img->Picture) portrait.SetTex(before);
  // Faces, and those who wait on a map, are drawn looking left, which here is away from their own words.
  const ICharRT* const rt = portrait.CharRT;
  // Both casts give null for a portrait without a CharRT, which is then left unmirrored.
  const bool looksAway = dynamic_cast<const IFaceRT*>(rt) || dynamic_cast<const INPCRT*>(rt);
  portrait.Host().LocalScale(Vec3(looksAway ? -size : size, size, 1));
}

// A letter has its address where others have their name.
bool HasLetter(const DialogueInfo& row) { return row.CharName().starts_with("LETTER_"); }

}  // namespace

// Without a row this is false, so Close is harmless to ask about the end before anything was
// shown.
bool UIWindowDialogue::IsEnd() const { return Data && Data->NextDialogueID == "End"; }

// A null row is only stored: the window isn't opened and nothing is drawn. IsSimple is cleared
// here, which is why ShowSimple sets it afterwards.
void UIWindowDialogue::Show(IChar* owner, std::string_view npcID, const DialogueInfo* data, bool bottom,
                            std::function<void(bool)> endCallback) {
  IsSimple = false;
  Bottom = bottom;
  Main->Tint.a = bottom ? 0 : BackdropAlpha;
  Util::SetYLocalPos(&Bg->Host(), bottom ? BottomY : 0);
  Util::SetYLocalPos(&MenuRect->Host(), bottom ? MenuAbovePanel : MenuBelowPanel);
  Owner = owner;
  NPCID = npcID;
  Data = data;
  EndCallback = std::move(endCallback);
  if (!data) return;

  if (const std::string facility = NPC_INFO::GetUpgradeTarget(NPCID); !facility.empty()) USER::GetNPC(facility, true);
  // Asked before the window opens, because afterwards the answer would be yes for every row. Only
  // the first row of a talk takes the picture of the place and forgets what was heard; later rows
  // keep both.
  const bool begins = !IsShow();
  Show();
  if (begins) {
    ShowPlace();
    heard_.clear();
    for (UIChar* const portrait : {CharImg.Get(), CharImgBack.Get(), CharImgFront.Get()}) portrait->SetTex(nullptr);
  }
  // Noted before the choices appear, so that an answer leading back to this very row doesn't count
  // as new.
  heard_.push_back(data->DialogueID());
  UpdateChar();
  // The choices must be in place before the typing starts, since StopTyping looks at MenuItems to
  // decide what comes next.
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
  // The callback is taken out before it runs, so a second Close, even one from within it, can't
  // run it again. IsEnd still speaks of the row that was on show.
  if (const auto callback = std::exchange(EndCallback, nullptr)) callback(IsEnd());
  Pages.TypeWritter.Stop();
  DisableRT();
  CharRTManager::Inst().RemoveNPC();
  Place->Remove();
  UIWindow::Close();
}

// CharImg serves both a lone speaker and the squad, so its place and size are set anew for each
// row; otherwise a lone speaker after the squad would stay at 0.62 of the size.
void UIWindowDialogue::UpdateChar() {
  const bool isSquad = Data->CharID == WholeSquad;
  Util::SetActive(CharImgBack, isSquad);
  Util::SetActive(CharImgFront, isSquad);
  if (isSquad) {
    ShowPortrait(*CharImg, "10003", {37, -189}, InGroup);
    ShowPortrait(*CharImgBack, "10005", {-102, -70}, InGroup);
    ShowPortrait(*CharImgFront, "10004", {-141, -222}, InGroup);
  } else {
    ShowPortrait(*CharImg, Data->CharID(), {-50, -150});
  }
  CharName->Text = SpeakerName();
}

bool UIWindowDialogue::IsLetter() const { return HasLetter(*Data); }

// The first that applies wins: the row's own name, the whole squad, the table of NPCs, then the
// owner on the map. With none of these the name stays empty.
std::string UIWindowDialogue::SpeakerName() const {
  if (!Data->CharName.Empty()) return STRING::Get(Data->CharName());
  if (Data->CharID == WholeSquad) return STRING::Get("text_char_name_all");
  if (const NPCInfo* const npc = NPC_INFO::Get(Data->CharID())) return STRING::Get(npc->NPCName());
  return Owner ? Owner->GetName() : "";
}

void UIWindowDialogue::Act(bool isTalking) {
  // Only drawn faces can move their lips; the cast passes over a portrait with another kind of
  // CharRT or none.
  for (const UIChar* const portrait : {CharImg.Get(), CharImgBack.Get(), CharImgFront.Get()})
    if (auto* const face = dynamic_cast<IFaceRT*>(portrait->CharRT.Get())) face->Act(Data->CharImg(), isTalking);
}

// Who stands on the map and talks is seen large, and would look out below the panel once more.
void UIWindowDialogue::ShowPlace() {
  // An owner who is no NPC, or no owner at all, gives null here, and then nobody is left out of
  // the picture.
  NPC* const speaker = dynamic_cast<NPC*>(Owner.Get());
  Place->Without = speaker ? &speaker->Trans() : nullptr;
  if (const Camera* const eye = Bottom ? nullptr : Camera::Main())
    Place->Take(eye->View().Center() + Vec2(0, PlaceAboveLeader), PlaceScale);
}

void UIWindowDialogue::DisableRT() {
  for (UIChar* const portrait : {CharImg.Get(), CharImgBack.Get(), CharImgFront.Get()}) portrait->DisableRT();
}

void UIWindowDialogue::UpdateContents() {
  UpdatePage();
  Pages.Set(*Contents, STRING::Get(Data->Lines()));
  PlayContents();
}

// The same labels serve speech and letters, so every value that differs is set each time. In
// speech the words begin 376 from the left and 60 below the top of the page, on a letter at 0 and
// 72.
void UIWindowDialogue::UpdatePage() {
  const PageLook& look = IsLetter() ? Letter : Speech;
  for (const Label* const text : {CharName.Get(), Contents.Get()}) Extension::SetWidth(*text, look.Width);
  Extension::SetHeight(*Page, look.Height);
  Page->AnchoredPosition({0, look.Top});
  CharName->Area().AnchoredPosition({look.Left, -NameBelowTop});
  Contents->Area().AnchoredPosition({look.Left, -look.BelowTop});
  Contents->Tint = look.Words;
  CharName->Tint = Next->Tint = look.Name;
  Util::SetActive(Spoken, !IsLetter());
  Util::SetActive(Written, IsLetter());
}

// Runs for the first page of a row and again, through OnNext, for those after it. The marker is
// hidden until the page is typed out.
void UIWindowDialogue::PlayContents() {
  Util::SetActive(Next, false);
  Act(true);
  Pages.Play(*Contents, SecondsPerLetter).OnEnd(Bind(this, &UIWindowDialogue::StopTyping));
}

void UIWindowDialogue::StopTyping() {
  // The rest before the choices take keys is counted from the end of the typing, not from the
  // player's last tap.
  Pages.LastClickTime = Time::RealNow();
  Act(false);
  // Further pages come before anything else, so the choices can't appear until the last page has
  // been typed.
  if (Pages.HasPage() || Data->IsAuto) return Util::SetActive(Next, true);
  if (MenuItems.empty()) return;
  // In a replay nothing is chosen: the marker invites a tap, and OnNext closes the window.
  IsSimple ? Util::SetActive(Next, true) : ShowMenu();
}

void UIWindowDialogue::UpdateMenu() {
  Util::SetActive(MenuRect, false);
  // ShowMenu turned this off for the row before, and no tap by key would get through without it.
  Main->Host().Get<Shortcut>()->Enabled(true);
  // The list is emptied before the items are removed, and an item that is already gone is passed
  // over.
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
  // Four choices fit without scrolling; the fifth turns it on.
  MenuRect->Enabled(MenuItems.size() > ChoicesInView);
  // Off while the choices stand, so that the key gives the lit answer and doesn't also tap the
  // window. UpdateMenu turns it on again.
  Main->Host().Get<Shortcut>()->Enabled(false);
  // Whoever goes on pressing the same key asks one question after the other, and then takes his leave.
  const auto isNew = [this](const LifeRef<UIItemDialogueMenu>& item) {
    return item && std::ranges::count(heard_, item->Data.DialogueID) == 0;
  };
  // With three choices of which the first two were heard, this lights index 2. When all were
  // heard, the first is lit.
  const auto next = std::ranges::find_if(MenuItems, isNew);
  lit_ = next == MenuItems.end() ? 0 : static_cast<size_t>(next - MenuItems.begin());
}

void UIWindowDialogue::OnFrame() {
  if (!MenuRect->Host().Active()) return;
  // Left and right move by one and up and down by a row of two, so from index 1 down leads to 3
  // and right to 2.
  const int step = Input::Pressed(Key::Right) - Input::Pressed(Key::Left) +
                   (Input::Pressed(Key::Down) - Input::Pressed(Key::Up)) * ChoicesInRow;
  // A step below zero wraps round to a huge unsigned number and fails the test, just as one past
  // the end does: index 0 with left stays 0, while index 3 with up becomes 1.
  if (const size_t to = lit_ + static_cast<size_t>(step); to < MenuItems.size()) lit_ = to;
  const bool rested = Time::RealNow() - Pages.LastClickTime > ChoicesRest;
  for (size_t i = 0; i < MenuItems.size(); ++i)
    if (MenuItems[i]) MenuItems[i]->Light(i == lit_, rested);
}

void UIWindowDialogue::OnNext() {
  // Captions has the first say on a tap, and only when it lets the tap through does the row itself
  // go on. The function given here types the next page.
  if (!Pages.Tap([this] { PlayContents(); })) return;
  if (!Data->IsAuto) {
    // Outside a replay a tap does nothing here, because a choice needs an answer.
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
  // A replay goes on as a replay and so keeps clear of MissionManager, which gives what a row
  // brings.
  if (IsSimple) return ShowSimple(dialogueID, Bottom);
  // EndCallback is handed on, not run: the talk goes on, and whoever waits for its end must still
  // be told.
  MissionManager::Inst().ShowDialogue(Owner, NPCID, dialogueID, Bottom, EndCallback);
}

void UIWindowDialogue::OnFunction(eFunction function) {
  const std::string npcID = NPCID;  // whoever is told of the end may open another dialogue
  Close();
  GameUtil::OnFunction(function, npcID);
}
