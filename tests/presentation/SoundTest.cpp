/*
 * Plays recordings of one tone through the effect, music and ambience channels and judges them by
 * what comes out of the audio device. The fixture writes the sounds, plays one effect and takes
 * its loudness as the unit, so that Hear gives 1 for a single effect at full volume. Where
 * loudness is not enough, tests watch an AudioSource: its volume, its clip, and a Ref to it that
 * turns empty once the source is gone. The volume options come in through hooks, and the tests
 * call UpdateSoundOption or UpdateMusicOption after changing them.
 */
#include <cmath>
#include <fstream>
#include <iterator>

#include "data/Hooks.h"
#include "engine/device/Audio.h"
#include "presentation/sound/Sound.h"
#include "presentation/sound/SoundEvent.h"
#include "presentation/sound/SoundManager.h"
#include "tests/Content.h"
#include "tests/Override.h"
#include "tests/TestFile.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

// The hooks read these through lambdas without captures, so they live outside the fixture; its
// constructor sets both to 1 to keep one test's options from reaching the next.
float soundScale, musicScale;

// The game's channels with recordings of one tone, each a second long or longer, so that what is heard tells how many
// play, and how loud.
class SoundTest : public SceneTest {
 protected:
  SoundTest() {
    soundScale = musicScale = 1;
    content_.Write("Prefab/SoundManager.xml",
                   "<SoundManager><SoundBGM name='BGM' path='Sounds/music' dataCount='2'/>"
                   "<SoundAMB name='AMB' path='Sounds/ambience' dataCount='0'/>"
                   "<SoundSFX name='SFX' path='Sounds/effects'/></SoundManager>");
    for (const auto name : {"music/A", "music/B", "music/C", "ambience/A", "ambience/B"}) Record(name, "LongTone");
    for (const auto name :
         {"effects/S_HIT_1", "effects/S_HIT_2", "effects/S_QUIET", "effects/S_STEP", "effects/S_STEP-1"})
      Record(name, "Tone");
    Sounds().PlaySound("S_HIT_1");
    one_ = Hear();
    // Lets the measured effect run out, or the test's first Hear would count it too.
    Wait(0.6);
  }
  ~SoundTest() override {
    Audio::Volume(1);
    Audio::Paused(false);
    Time::Scale(1);
  }

  static SoundManager& Sounds() { return SoundManager::Inst(); }

  // How loud it is now, beside a single effect at full volume.
  float Hear() const {
    Frames(1, 0.05);  // the device blends from one loudness to the next
    Frames(1, 0.05);
    double sum = 0;
    for (const float sample : Audio::Heard()) sum += sample * sample;
    return static_cast<float>(std::sqrt(sum / static_cast<double>(Audio::Heard().size()))) / one_;
  }
  // Rounds the number of 0.01 s frames, because a quotient just under a whole number would lose a
  // frame when cut to int.
  static void Wait(double seconds) { Frames(static_cast<int>(std::lround(seconds / 0.01)), 0.01); }

 private:
  void Record(const std::string& name, const std::string& recording) const {
    std::ifstream file(TestFile("engine/sounds/" + recording + ".ogg"), std::ios::binary);
    content_.Write("Sounds/" + name + ".ogg", std::string(std::istreambuf_iterator(file), {}));
  }

  const Tables tables_{{"SoundInfo", {"SoundFileName=S_QUIET|Volume=0.5"}}};
  const Content content_;
  const Override<decltype(Hooks::SoundScale)> soundOption_{Hooks::SoundScale, [] { return soundScale; }};
  const Override<decltype(Hooks::MusicScale)> musicOption_{Hooks::MusicScale, [] { return musicScale; }};
  // Stays 1 while the constructor takes the first measurement, which therefore comes out as the
  // plain root mean square of the samples.
  float one_ = 1;
};

TEST_F(SoundTest, OfAClipInTheWorldOnlySoManyPlay) {
  const Ref<AudioSource> first = Sounds().PlaySound("S_HIT_1", Vec3());
  // The same clip twice in one frame is refused, while another clip is let through: the limit goes
  // by name.
  EXPECT_EQ(Sounds().PlaySound("S_HIT_1", Vec3()), nullptr);
  EXPECT_TRUE(Sounds().PlaySound("S_HIT_2", Vec3()));
  Wait(0.02);
  const Ref<AudioSource> second = Sounds().PlaySound("S_HIT_1", Vec3());
  Wait(0.02);
  EXPECT_TRUE(Sounds().PlaySound("S_HIT_1", Vec3()));
  EXPECT_TRUE(first);
  Wait(0.02);
  // Three of one clip may sound at once. The fourth still starts but ends the oldest, so first is
  // gone, second remains and the count stays at 3.
  EXPECT_TRUE(Sounds().PlaySound("S_HIT_1", Vec3()));
  EXPECT_FALSE(first);
  EXPECT_TRUE(second);
  EXPECT_EQ(Sounds().SFX->PlayDatas["S_HIT_1"].size(), 3u);

  Wait(0.6);
  EXPECT_FALSE(second);
  EXPECT_EQ(Hear(), 0);
  Sounds().PlaySound("S_HIT_1", Vec3());
  // Forgets what has just been played, so the same clip may start again within the frame.
  Sounds().ResetSounds();
  EXPECT_TRUE(Sounds().PlaySound("S_HIT_1", Vec3()));
}

TEST_F(SoundTest, WhatHappensManyTimesInAFrameMayBeHeardAsOne) {
  for (const int times : {5, 1}) {
    for (int i = 0; i < times; ++i) Sounds().PlaySoundOnce("S_HIT_1");
    EXPECT_NEAR(Hear(), 1, 0.05);
    Wait(0.6);
  }
}

TEST_F(SoundTest, TheTakesOfAClipTakeTurnsAndCountAsOne) {
  EXPECT_EQ(Sounds().GetSimilars("STEP"), (std::vector<std::string_view>{"S_STEP"}));
  for (const auto* const take : {"S_STEP", "S_STEP-1", "S_STEP"}) {
    const AudioSource* const step = Sounds().PlaySound("S_STEP", Vec3());
    ASSERT_TRUE(step);
    EXPECT_EQ(step->Clip->Name(), take);
    // Refused although the next take would be a different recording; takes share the limit of
    // S_STEP.
    EXPECT_FALSE(Sounds().PlaySound("S_STEP", Vec3()));
    Wait(0.02);
  }
  EXPECT_EQ(Sounds().SFX->PlayDatas["S_STEP"].size(), 3u);
}

TEST_F(SoundTest, OptionsTheTableAndThePauseCountForEachChannel) {
  Sounds().PlaySound("S_HIT_1", 0.8f);
  EXPECT_NEAR(Hear(), 0.8f, 0.02f);
  Sounds().SFX->Stop();
  Sounds().PlaySound("S_QUIET");
  EXPECT_NEAR(Hear(), 0.5f, 0.02f);
  Sounds().SFX->Stop();

  soundScale = 0.5f;
  Sounds().UpdateSoundOption();
  Sounds().PlaySound("S_HIT_1");
  // For effects an option of 0.5 is heard as 0.25, its square, whereas the music further down just
  // halves at 0.5.
  EXPECT_NEAR(Hear(), 0.25f, 0.01f);
  Sounds().SFX->Stop();
  Sounds().PlayBGM("A");
  const float music = Hear();
  EXPECT_GT(music, 0.5f);
  soundScale = 0;
  Sounds().UpdateSoundOption();
  EXPECT_NEAR(Hear(), music, 0.02f);
  EXPECT_EQ(Sounds().PlaySound("S_HIT_1", Vec3()), nullptr);
  musicScale = 0.5f;
  Sounds().UpdateMusicOption();
  EXPECT_NEAR(Hear(), music / 2, 0.02f);

  // The music is muted so that Hear measures the effects alone.
  musicScale = 0;
  soundScale = 1;
  Sounds().UpdateMusicOption();
  Sounds().UpdateSoundOption();
  Sounds().PlayBGM("B");
  Audio::Paused(true);
  // An effect with a place in the world is silent during the pause; the one without a place,
  // played next, is heard in full.
  Sounds().PlaySound("S_HIT_1", Vec3());
  EXPECT_EQ(Hear(), 0);
  Sounds().PlaySound("S_HIT_1");
  EXPECT_NEAR(Hear(), 1, 0.02f);
}

TEST_F(SoundTest, MusicFadesOutBesideTheNextPiece) {
  SoundBGM& music = *Sounds().BGM;
  Sounds().PlayBGM("A");
  const float full = Hear();
  AudioSource* const a = music.CurData().Source;
  // Asking for the piece already playing does not change the source: the same one goes on with the
  // new volume and loop setting.
  Sounds().PlayBGM("A", false, 0.5f);
  EXPECT_NEAR(Hear(), full / 2, 0.02f);
  EXPECT_EQ(music.CurData().Source, a);
  EXPECT_FALSE(a->Loop);

  Wait(0.01);
  Time::Scale(0);
  Sounds().PlayBGM("B");
  AudioSource* const b = music.CurData().Source;
  EXPECT_NE(a, b);
  Wait(0.4);
  // Halfway through a fade of 0.8 s that runs although the game's time stands still: 0.5 * (1 -
  // 0.4 / 0.8) = 0.25.
  EXPECT_NEAR(a->Volume, 0.25f, 0.01f);
  Sounds().PlayBGM("C");
  // The channel has two sources, so the third piece takes over a in the middle of its fade while b
  // fades out. The old fade must not go on to quieten the new piece.
  EXPECT_EQ(music.CurData().Source, a);
  EXPECT_EQ(a->Clip->Name(), "C");
  Wait(0.85);
  EXPECT_FALSE(b->Clip);
  EXPECT_EQ(a->Volume, 1);
  EXPECT_TRUE(a->Playing());

  music.Stop();
  Wait(0.85);
  EXPECT_EQ(Hear(), 0);
  music.Stop();
  Sounds().PlayBGM("None");
  EXPECT_EQ(Hear(), 0);
}

TEST_F(SoundTest, AmbienceFadesFromOneLoopToTheNext) {
  SoundAMB& ambience = *Sounds().AMB;
  const auto source = [&](int layer) { return ambience.DataDic.at(layer).Source; };
  Sounds().PlayAMB(0, "A", 1, 0);
  Sounds().PlayAMB(1, "A", 1, 0);
  // The loop already on layer 1 takes its new volume at once, in spite of the 10 given for a fade;
  // layer 0 keeps its own.
  Sounds().PlayAMB(1, "A", 0.5f, 10);
  EXPECT_EQ(source(0)->Volume, 1);
  EXPECT_EQ(source(1)->Volume, 0.5f);

  const Ref<AudioSource> old = source(0);
  Sounds().PlayAMB(0, "B", 1, 1);
  Wait(0.5);
  EXPECT_NEAR(old->Volume, 0.5f, 0.03f);
  EXPECT_NEAR(source(0)->Volume, 0.5f, 0.03f);
  // The option changes during the crossfade; the new loop must end at 1 * 0.4, not at the volume
  // it was first aiming for.
  musicScale = 0.4f;
  Sounds().UpdateMusicOption();
  Wait(0.6);
  EXPECT_FALSE(old);
  EXPECT_FLOAT_EQ(source(0)->Volume, 0.4f);

  // One that is stopped while it still fades in only grows quieter.
  Sounds().PlayAMB(0, "A", 1, 1);
  Wait(0.3);
  const Ref<AudioSource> young = source(0);
  const float reached = young->Volume;
  ambience.Stop(0, 0.5f);
  Wait(0.2);
  EXPECT_LT(young->Volume, reached);
  // 0.2 + 0.4 s exceed the 0.5 s given to Stop, so only the loop on layer 1 is left.
  Wait(0.4);
  EXPECT_FALSE(young);
  EXPECT_EQ(ambience.Datas.size(), 1u);
  ambience.StopAll();
  Wait(1);
  EXPECT_EQ(Hear(), 0);
}

TEST_F(SoundTest, LoopsLastUntilTheirTimeOrTheirOwnerEndsThem) {
  Object& walker = Object::Create("walker");
  const Ref<AudioSource> timed = Sounds().PlayLoopSound("S_HIT_1", walker, 5);
  // A length of 0 means no end, while the loop of 5 s is still there at 4.9 and gone at 5.1.
  const Ref<AudioSource> endless = Sounds().PlayLoopSound("S_HIT_1", Vec3(3, 0), 0);
  walker.Position(Vec2(8, 1));
  EXPECT_EQ(Vec2(timed->Host().Position()), Vec2(8, 1));
  Wait(4.9);
  EXPECT_TRUE(timed && timed->Playing());
  Wait(0.2);
  EXPECT_FALSE(timed);
  EXPECT_TRUE(endless && endless->Playing());

  // Fades of single sources go on while the game stands still.
  Time::Scale(0);
  Sounds().StartRoutine(Sound::FadeOut(endless, 0.3f, {}, true));
  Wait(0.15);
  EXPECT_NEAR(endless->Volume, 0.5f, 0.05f);
  Wait(0.2);
  EXPECT_FALSE(endless);

  AudioSource& source = *Sounds().PlayLoopSound("S_HIT_2", Vec3(), 0);
  Sounds().StartRoutine(Sound::FadeIn(&source, 0.1f, 0.2f, 0.6f));
  Wait(0.2);
  // 0.1 s of waiting, then 0.1 of the 0.2 s fade: half of 0.6 is 0.3.
  EXPECT_NEAR(source.Volume, 0.3f, 0.05f);
  Wait(0.2);
  EXPECT_EQ(source.Volume, 0.6f);
  Sounds().StartRoutine(Sound::FadeOut(&source, 1));
  // The source vanishes while its fade still runs; the routine has to notice instead of writing to
  // it.
  source.Host().DestroyNow();
  Wait(0.1);
}

TEST_F(SoundTest, EffectsAreFoundByNameAndPlayedLaterOrByTemplates) {
  EXPECT_EQ(Sounds().GetSimilars("HIT"), (std::vector<std::string_view>{"S_HIT_1", "S_HIT_2"}));
  EXPECT_EQ(Sounds().PlaySound("None", Vec3()), nullptr);
  EXPECT_EQ(Sounds().PlayLoopSound("", Vec3(), 1), nullptr);

  SoundEvent& event = Object::Create("event").Add<SoundEvent>();
  event.OnPlay();
  event.ClipName = "S_HIT_1";
  event.OnPlay(false);
  EXPECT_EQ(Hear(), 0);
  event.OnPlay(true);
  EXPECT_NEAR(Hear(), 1, 0.02f);
  Sounds().SFX->Stop();

  Time::Scale(0);
  Sounds().PlayDelaySound("S_HIT_1", 0.2f);
  Sounds().PlayDelaySound("S_QUIET", 0.2f, true);
  EXPECT_EQ(Hear(), 0);
  // Hear has already taken 0.1 s, so 0.25 s have passed. Only the sound started with true runs on
  // while time is stopped; S_HIT_1 keeps waiting, which leaves the 0.5 of S_QUIET.
  Wait(0.15);
  EXPECT_NEAR(Hear(), 0.5f, 0.02f);
}

}  // namespace
