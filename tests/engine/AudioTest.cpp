/*
 * Plays clips in a scene and measures the samples that come out, as loudness relative to one plain
 * looping clip. The fixture takes that reference first and then clears the scene, so that a test
 * starts in silence. Tests start sources with Looping, change them, and call Hear or Listen, which
 * move time on before they measure. Volume, pause and resource folder are global, so the
 * destructor sets them back.
 */
#include <gtest/gtest.h>

#include "engine/base/Resources.h"
#include "engine/device/Audio.h"
#include "engine/device/AudioSource.h"
#include "engine/scene/Time.h"
#include "tests/TestFile.h"
#include "tests/engine/SceneFixture.h"

namespace {

class AudioTest : public SceneTest {
 protected:
  AudioTest() : folder_(Resources::Folder()) {
    Resources::Folder(TestFile("engine/sounds"));
    tone_ = AudioClip::Find("Tone");
    // Listen divides by full_, so it must be 1 while the reference itself is measured.
    full_ = 1;
    full_ = Hear(Looping());
    Scene::Clear();
  }
  ~AudioTest() override {
    Audio::Volume(1);
    Audio::Paused(false);
    Resources::Folder(folder_);
  }

  AudioSource& Looping(Vec2 at = {}) {
    Object& object = Object::Create("source");
    object.Position(at);
    AudioSource& source = object.Add<AudioSource>();
    source.Clip = tone_;
    source.Loop = true;
    source.Play();
    return source;
  }

  // How loud a stretch of time is, beside the plain clip.
  float Listen(float seconds) const {
    Time::Advance(seconds);
    Audio::Advance();
    double sum = 0;
    // This is the root mean square over both channels, so equal tones in step add up linearly.
    for (const float sample : Audio::Heard()) sum += sample * sample;
    return static_cast<float>(std::sqrt(sum / static_cast<double>(Audio::Heard().size()))) / full_;
  }
  float Hear() const {
    Listen(0.05f);  // the device blends from one loudness to the next
    return Listen(0.1f);
  }
  // The parameter is only there for order: in Hear(Looping()) the source is started before the
  // listening begins.
  float Hear(const AudioSource&) const { return Hear(); }

  std::shared_ptr<const AudioClip> tone_;

 private:
  float full_;
  std::string folder_;
};

TEST_F(AudioTest, LoudnessFollowsOptionsAndDistance) {
  AudioSource& source = Looping();
  source.Volume = 0.5f;
  Audio::Volume(0.5f);
  EXPECT_NEAR(Hear(), 0.25f, 0.005f);
  source.IgnoreListenerVolume = true;
  EXPECT_NEAR(Hear(), 0.5f, 0.005f);

  source.Volume = 1;
  source.Blend = 0.6f;
  source.MinDistance = 6;
  source.MaxDistance = 14;
  Object& ear = Object::Create("ear");
  ear.Position(Vec2(5, 100));
  ear.Add<AudioListener>();
  const struct {
    // Blend 0.6 leaves 0.4 of the loudness untouched by distance. The rest falls in a line from 6
    // to 14, so at 10 it is 0.4 + 0.6 × 0.5 = 0.7, and past 14 it stays at 0.4.
    float Distance, Loudness;
  } cases[] = {{0, 1}, {6, 1}, {10, 0.7f}, {14, 0.4f}, {100, 0.4f}};
  for (const auto& c : cases) {
    source.Host().Position(Vec2(5, 100 - c.Distance));
    EXPECT_NEAR(Hear(), c.Loudness, 0.01f) << c.Distance;
  }

  source.Host().Position(Vec2(9, 100));
  Hear();
  float left = 0, right = 0;
  // Samples alternate left and right. The source is 4 to the right, inside MinDistance, so only
  // the panning can tell the sides apart.
  for (size_t i = 0; i < Audio::Heard().size(); i += 2) {
    left = std::max(left, Audio::Heard()[i]);
    right = std::max(right, Audio::Heard()[i + 1]);
  }
  EXPECT_GT(right, 1.5f * left);
}

TEST_F(AudioTest, APauseHoldsWhatDoesNotIgnoreIt) {
  AudioSource& source = Looping();
  Audio::Paused(true);
  EXPECT_EQ(Hear(), 0);
  EXPECT_TRUE(source.Playing());
  AudioSource& late = Looping();
  EXPECT_EQ(Hear(), 0);
  // Without this stop it would be heard in the last check for silence, after the pause is lifted.
  late.Stop();
  source.IgnoreListenerPause = true;
  EXPECT_NEAR(Hear(), 1, 0.01f);
  Audio::Paused(false);
  source.Host().Active(false);
  EXPECT_EQ(Hear(), 0);
  EXPECT_FALSE(source.Playing());
}

TEST_F(AudioTest, OneSourcePlaysSeveralClipsOverEachOther) {
  AudioSource& source = Looping();
  source.Loop = false;
  source.PlayOnce(tone_);
  source.PlayOnce(tone_, 0.5f);
  // The clip from Looping and the two played over it add up to 1 + 1 + 0.5.
  EXPECT_NEAR(Hear(), 2.5f, 0.03f);
  Listen(0.4f);
  Listen(0.01f);
  EXPECT_FALSE(source.Playing());
  EXPECT_EQ(Hear(), 0);
}

TEST_F(AudioTest, LongClipsAreFedAsTheyPlayAndLoopWithoutAGap) {
  AudioSource& source = Looping();
  source.Clip = AudioClip::Find("LongTone");
  ASSERT_GT(source.Clip->Length(), 10);
  source.Play();
  const float loud = Hear();
  EXPECT_GT(loud, 0.5f);
  // Each quarter second is measured by itself, so that a gap at the loop's seam shows up and is
  // not lost in an average.
  for (float time = 0; time < 25; time += 0.25f) EXPECT_NEAR(Listen(0.25f), loud, 0.05f) << time;
  source.Loop = false;
  Listen(11);
  Listen(0.1f);
  EXPECT_FALSE(source.Playing());
}

TEST_F(AudioTest, TheQuietestGiveWayWhenThereAreTooMany) {
  AudioSource& loop = Looping();
  loop.Volume = 0;
  AudioSource& quiet = Looping();
  quiet.Loop = false;
  quiet.Volume = 0.01f;
  AudioSource& crowd = Looping();
  crowd.Stop();
  for (int i = 0; i < 100; ++i) crowd.PlayOnce(tone_, 0.02f);
  EXPECT_TRUE(loop.Playing());
  EXPECT_FALSE(quiet.Playing());
  quiet.Play();
  EXPECT_FALSE(quiet.Playing());
  // Of the hundred, 47 are still heard. The loop keeps its place even at volume 0, while the quiet
  // single clip at 0.01 loses its own and cannot get it back from louder ones.
  EXPECT_NEAR(Hear(), 47 * 0.02f, 0.02f);
}

TEST_F(AudioTest, MissingAndDamagedClipsAreSilence) {
  EXPECT_EQ(AudioClip::Find("None"), nullptr);
  EXPECT_EQ(AudioClip("broken", "OggS and no more").Length(), 0);
  AudioSource& source = Looping();
  source.Clip = nullptr;
  source.Play();
  source.PlayOnce(nullptr);
  EXPECT_FALSE(source.Playing());
}

}  // namespace
