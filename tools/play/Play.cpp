/*
 * Starts the game in a folder of its own, drives it frame by frame and undoes its global settings
 * at the end. The constructor stores a save and then calls `Launch`, which `Kill` and `Quit` use
 * again for each later run. Time passes through `Frames`, on which `Pass`, `Until` and `Picture`
 * are built.
 */
#include "tools/play/Play.h"

#include <stdexcept>

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "data/GameLayers.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/Engine.h"
#include "engine/base/Json.h"
#include "engine/base/Random.h"
#include "engine/device/App.h"
#include "engine/device/Audio.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Window.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"
#include "flow/start/VersionChecker.h"
#include "flow/world/WorldMain.h"
#include "presentation/effects/WeatherEffects.h"
#include "save/User.h"
#include "save/facade/USER.h"

namespace {

constexpr int64_t FirstDay = 1'800'000'000'000;
constexpr std::string_view TouchToStart = "TXT_TOUCH_TO_START";

}  // namespace

// The order matters: the folder is switched before the services begin, and the save is written
// before `Launch` looks for it. `content_` is a member, so the resources are already in place
// here.
Play::Play(Start start) : start_(std::move(start)), filesBefore_(Files::Folder()) {
  Files::Folder(files_.Path());
  services_.emplace();
  GameLayers::Init();
  Audio::Skipped = !start_.Sounds;
  Time::Reset();
  Time::FixUtc(FirstDay);
  Random::Seed(start_.Seed);
  Screen::Size(start_.Width, start_.Height);
  if (start_.Drawn) OpenWindow();
  Window::Seen(false);
  if (!start_.NewPlayer) Store();
  Launch();
}

Play::~Play() {
  // As a member, `services_` would go only after this body. Its end clears the scene, which has to
  // happen while the files still lead to this player's folder.
  services_.reset();
  Touch::CancelAll();
  Preferences::Forget();
  Files::Folder(filesBefore_);
  Window::Close();
  Window::Seen(true);
  // What the game has set for the whole program would change the tests of the engine that run after it.
  PathGrid::Solid = Layers::Every;
  Atlas::Fineness(1);
  Audio::Skipped = false;
  WeatherEffects::Enabled = true;
}

void Play::OpenWindow() {
  if (!Window::Open(GAME_NAME, start_.Width, start_.Height, false))
    throw std::runtime_error("there is nothing to draw with");
}

// An old save is stored as it is, so `Progress` and `Language` then count for nothing. Otherwise
// the defaults come first, `Progress` is read over them, and the language is set last, so it wins
// over one in `Progress`.
void Play::Store() {
  if (!start_.OldSave.empty()) {
    const DataSecurity& key = DataSecurity::Save;
    Preferences::Set("UserData", Util::EncryptString(start_.OldSave, key.Key, key.IV));
    Preferences::Flush();
    return;
  }
  UserData& data = User::Inst().Data;
  data = {};
  data.Option.Awake();
  data.Option.Spec = eSpec::HIGH;
  if (std::string fault; !Json::Read(start_.Progress, data, fault))
    throw std::runtime_error("this is no progress: " + fault);
  data.Option.Language = start_.Language;
  data.Option.ChooseSpec = true;
  data.Init();
  USER::SAVE(true);
}

void Play::Launch() {
  TakeHandsOff();
  OwnServices::Restart();
  Preferences::Forget();
  Time::Scale(1);
  VersionChecker::VersionChecked = false;
  Scene::Load("Load");
  // A start may stop at a question or a message instead of the title, so each of these ends the
  // wait.
  Until("the game has started", [] { return Scene::Name() == "Spec" || Find(TouchToStart) || Find("TXT_OK"); });
}

// Without a zone the saved place stays and `at` is ignored. The tap throws if the title isn't
// showing.
void Play::Enter(std::string_view zone, Vec2 at) {
  if (!zone.empty()) {
    const ZoneInfo* const row = ZONE_INFO::GetByDataID(zone);
    USER::Data().World.SetMap(row ? MAP_ZONE_POS_INFO::GetMapID(row->ZoneID()) : "", zone, at);
  }
  USER::Tutorial().Opening = true;
  Tap(TouchToStart);
  Until("the world has begun", [] { return WorldMain::IsValid() && !WorldMain::Inst().IsLoading; });
}

void Play::Quit() {
  // The listeners hear of the end while the old scene still stands, which is their chance to save.
  App::Quitting()();
  Kill();
}

void Play::Kill() { Launch(); }

void Play::Frames(int count) {
  for (int i = 0; i < count; ++i) {
    Engine::Frame(start_.FrameTime);
    AfterFrame();
    if (Supervise) Supervise();
  }
}

// With 60 frames a second, 0.4 seconds make 24 frames; less than half a frame makes none.
void Play::Pass(double seconds) { Frames(static_cast<int>(std::lround(seconds / start_.FrameTime))); }

void Play::Until(std::string_view what, const std::function<bool()>& holds, double atMost) {
  // The condition is asked before each frame, so one that already holds costs no frame, and one
  // that comes true in the last frame still counts.
  for (const double end = Time::RealNow() + atMost; !holds(); Frames(1))
    if (Time::RealNow() > end) throw std::runtime_error("waited in vain until " + std::string(what));
}

Image Play::Picture() {
  if (!Window::IsOpen()) OpenWindow();
  Window::Seen(true);
  Frames(1);
  Window::Seen(false);
  return Window::Read();
}
