/*
 * Drives the UI and scene audio managers through a simulated game and checks sources, volumes,
 * messages and calls to the platform. The constructor writes silent clips and a sound table,
 * starts the modules and then the audio manager; each test plays ids from that table and runs
 * frames to let time pass. Two listeners collect the play ids of start and end messages, which
 * tests compare with the ids that Play returned. Most tests finish with AssertNothingPlays, which
 * also looks for listeners and bundle references left behind.
 */
using System.Runtime.CompilerServices;
using AssetBundles;

namespace Pavik.Game.Tests;

/// <summary>Tests how sounds are played. Every clip lasts three seconds, at 60 frames a second.</summary>
public sealed class AudioTests : IDisposable
{
    /// <summary>
    /// These ids match the entries of the table in the constructor. Id 7 has an entry whose sound
    /// doesn't exist, and 99 has no entry at all.
    /// </summary>
    private const int OnceAudioId = 1;
    private const int ShortAudioId = 2;
    private const int LoopAudioId = 3;
    private const int FadeAudioId = 4;
    private const int LoopFadeAudioId = 5;
    private const int NativeAudioId = 6;
    private const int MissingAudioId = 7;
    private const int UnknownAudioId = 99;
    /// <summary>
    /// A little more than one frame, about 0.0177 seconds, so that tolerances counted in frames
    /// have some room.
    /// </summary>
    private const float FrameSeconds = 1 / 60f + 0.001f;

    private readonly GameRun game = new();
    private readonly List<object?> startedPlayIds = [];
    private readonly List<object?> endedPlayIds = [];

    public AudioTests()
    {
        // The bundles must be written before the modules start, because the loaders look for them
        // there.
        TestBundle.WriteSilence("audio/test", seconds: 3);
        // The click has its own clip of one second, while the list of lengths below gives it 1.1
        // seconds. Tests with the platform go by the listed length.
        TestBundle.WriteSilence(ClickSoundPath.Replace(".sound", ""), seconds: 1);
        // Id 6 is in the table twice on purpose: the first entry must win and the second must only
        // log an error. Entries with VoiceType 1 count as music when volumes are set or sounds are
        // stopped by type.
        TestBundle.WriteTexts("data/config", ("AudioConfig", """
            { "Datas": [
              { "id": 1, "Atype": 1, "Ptype": 1, "Vol": 0.5, "ResPath": "Audio/Test.sound" },
              { "id": 2, "Atype": 1, "Ptype": 1, "EndTime": 1, "ResPath": "Audio/Test.sound" },
              { "id": 3, "VoiceType": 1, "Atype": 2, "Ptype": 2, "Vol": 0.5, "ResPath": "Audio/Test.sound" },
              { "id": 4, "VoiceType": 1, "Atype": 1, "Ptype": 3, "Vol": 0.5, "ResPath": "Audio/Test.sound" },
              { "id": 5, "VoiceType": 1, "Atype": 1, "Ptype": 4, "Vol": 0.5, "ResPath": "Audio/Test.sound" },
              { "id": 6, "Ptype": 1, "Vol": 0.5, "ResPath": "Audio/Once/Click.sound" },
              { "id": 6, "Ptype": 2, "ResPath": "Audio/Test.sound" },
              { "id": 7, "Ptype": 1, "ResPath": "Audio/Missing.sound" }
            ] }
            """), ("OnceAudioConfig", """{ "AudioInfos": [{ "Name": "Audio/Once/Click.sound", "Length": "1.1" }] }"""));
        // The platform returns this as the id of a started effect, so the later stop must name 77.
        game.Platform.Answers["playEffect"] = 77;
        UserDataPrefs.OnInit();
        // The listeners are added before anything can play, so no message is missed. The first
        // argument of both messages is the play id.
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayStart, args => startedPlayIds.Add(args![0]));
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayEnd, args => endedPlayIds.Add(args![0]));
        FerroxEntry.Initialize(FerroxEntry.GetModule<TimeModule>(), null);
        // The table arrives through a callback. The frames run below give it time to arrive before
        // InitAudioManager needs it.
        FerroxEntry.GetModule<ResourcesModule>().LoadAsset("data/config", found => ConfigRead.configRes = found);
        FerroxEntry.Start();
        UpdateManager.AddHandle(static () => FerroxEntry.Update(Time.Delta, Time.UnscaledDelta));
        game.RunFrames(5);
        AudioManager.Instance.InitAudioManager();
    }

    private static UIAudioManager UIAudioManager => UIAudioManager.Instance;

    private static string ClickSoundPath => $"{AppSetting.PlatformName}/{AppSetting.MineGameName}/audio/once/Click.sound";

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(OnceAudioId, 170, 190)]
    [InlineData(ShortAudioId, 50, 70)]
    [InlineData(FadeAudioId, 170, 190)]
    public void AFinishedSoundFreesItsResources(int id, int framesBefore, int framesAfter)
    {
        // Three seconds are 180 frames, so the sound must still play after 170 and be gone after
        // 190. An EndTime of 1 cuts the same clip to 60 frames, hence 50 and 70.
        var playIds = UIAudioManager.Play(AudioCompositeType.Parallel, id);
        game.RunFrames(framesBefore);
        Assert.Equal(playIds!.Cast<object>(), startedPlayIds);
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        game.RunFrames(framesAfter - framesBefore);
        Assert.Equal(startedPlayIds, endedPlayIds);
        AssertNothingPlays();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MusicPausesUntilAllWindowsWithTheirOwnTuneClose(bool hasBegun)
    {
        // Without the extra frames the first window opens before the music has begun, and the
        // music must then still come up paused.
        UIAudioManager.Play(AudioCompositeType.Single, LoopAudioId);
        if (hasBegun)
            game.RunFrames(5);
        var first = ShowWindowThatPausesMusic();
        game.RunFrames(2);
        var second = ShowWindowThatPausesMusic();
        game.RunFrames(5);
        var music = Assert.Single(FindSources());
        Assert.False(music.IsPlaying);
        first.DestroyNow();
        game.RunFrames(5);
        Assert.False(music.IsPlaying);
        // Closing the last window resumes the music at once, without a frame in between. Closing
        // the first did not, because the second still held it.
        second.DestroyNow();
        Assert.True(music.IsPlaying);

        static SceneObject ShowWindowThatPausesMusic()
        {
            var window = new SceneObject("window", hasRect: true);
            window.AddComponent<Proj_pavik.KitWindowAnimation>().PausesMusic = true;
            return window;
        }
    }

    [Theory]
    [InlineData(LoopAudioId)]
    [InlineData(LoopFadeAudioId)]
    public void StoppedMusicIsUnloadedFromMemory(int id)
    {
        UIAudioManager.Play(AudioCompositeType.Single, id);
        game.RunFrames(100);
        var clip = CreateClipReference();
        // StopAll does not wait for a fade-out: five frames are far fewer than the 60 that a fade
        // of one second takes. Only when the source has gone can the unload free the clip.
        UIAudioManager.StopAll();
        game.RunFrames(5);
        Corvane.UnloadAllExcept([]);
        Assert.False(clip.IsAlive);

        // This is a separate method, because a local variable of the test would keep the clip in memory.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference CreateClipReference() => new(Assert.Single(FindSources()).Clip);
    }

    [Theory]
    [InlineData(LoopAudioId)]
    [InlineData(LoopFadeAudioId)]
    public void ALoopGoesOnUntilItIsStopped(int id)
    {
        var playIds = UIAudioManager.Play(AudioCompositeType.Parallel, id);
        // At 180 frames a round, 1000 frames cover more than five rounds.
        game.RunFrames(1000);
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        UIAudioManager.StopParallelAudioByGUID(playIds![0]);
        // A second stop must not end the fade-out early.
        UIAudioManager.StopParallelAudioByGUID(playIds[0]);
        // Leaves room for the fade-out of one second, which is 60 frames. The plain loop ends
        // sooner.
        game.RunFrames(70);
        Assert.Equal(startedPlayIds, endedPlayIds);
        AssertNothingPlays();
    }

    [Theory]
    [InlineData(OnceAudioId)]
    [InlineData(LoopAudioId)]
    [InlineData(FadeAudioId)]
    [InlineData(LoopFadeAudioId)]
    public void ASoundStoppedWhileItsClipLoadsIsNeverHeard(int id)
    {
        var playIds = UIAudioManager.Play(AudioCompositeType.Parallel, id);
        // Zero stops sounds with and without a VoiceType of 1, as the cases include both. The end
        // message comes at once, before a frame has run, and no start message may follow when the
        // clip has loaded.
        UIAudioManager.StopParallelNode(0);
        Assert.Equal(playIds!.Cast<object>(), endedPlayIds);
        game.RunFrames(20);
        Assert.Empty(startedPlayIds);
        AssertNothingPlays();
    }

    [Fact]
    public void AFadingLoopFadesInAndOutInEveryRound()
    {
        UIAudioManager.Play(AudioCompositeType.Single, LoopFadeAudioId);
        game.RunFrames(10);
        var source = Assert.Single(FindSources());
        for (var frame = 0; frame < 700; frame++)
        {
            game.RunFrames();
            // Sets the sound back by two frames, because sounds and the game's clock drift apart a little.
            if (frame == 150)
                source.PlaybackTime -= 2 * FrameSeconds;
            // The volume rises in the first second of every round and falls in the last.
            var expected = 0.5f * Math.Min(1, Math.Min(source.PlaybackTime, 3 - source.PlaybackTime));
            // The volume changes by at most 0.5 a second, so a tolerance of about 0.053 allows for
            // some six frames of drift. The two frames set back above stay well within it.
            Assert.Equal(expected, source.Volume, 3 * FrameSeconds);
        }
    }

    [Theory]
    [InlineData(LoopAudioId, 0, 10)]
    [InlineData(FadeAudioId, 0, 80)]
    [InlineData(FadeAudioId, 150, 10)]
    [InlineData(LoopFadeAudioId, 150, 10)]
    [InlineData(UnknownAudioId, 0, 10)]
    public void TheLatestRequestedMusicStartsWhenTheOldMusicEnds(int id, int framesPlayed, int framesToWait)
    {
        UIAudioManager.Play(AudioCompositeType.Single, id);
        // The first ten frames let the clip load and start. After 150 more, a fading sound is in
        // its last second and about to end, so the new music needs only a short wait; near its
        // beginning it needs up to 80 frames.
        game.RunFrames(10 + framesPlayed);
        UIAudioManager.Play(AudioCompositeType.Single, LoopFadeAudioId);
        // This request replaces the one before it, which must never get its turn.
        UIAudioManager.Play(AudioCompositeType.Single, LoopAudioId);
        game.RunFrames(framesToWait);
        Assert.StartsWith("loop_", Assert.Single(FindSources()).SceneObject.Name);
        UIAudioManager.StopAll();
        game.RunFrames(2);
        AssertNothingPlays();
    }

    [Fact]
    public void MusicCanBePlayedAgainAfterEveryKindOfStop()
    {
        foreach (var stop in (Action[])[() => UIAudioManager.StopSingleNode(true), UIAudioManager.StopAll, AudioManager.Instance.ClearNode])
        {
            // Each round plays the same music again after the stop of the round before, so a stop
            // that left the node blocked would show here.
            UIAudioManager.Play(AudioCompositeType.Single, FadeAudioId);
            game.RunFrames(30);
            Assert.Single(FindSources());
            stop();
            game.RunFrames(2);
            AssertNothingPlays();
        }
    }

    [Fact]
    public void ASoundQueuePlaysEachSoundOnceAndInOrder()
    {
        // A loop in a queue would never let the next sound start, so it is played once here, and
        // its source is named accordingly.
        UIAudioManager.Play(AudioCompositeType.Sequence, ShortAudioId, LoopAudioId, FadeAudioId);
        foreach (var expected in (string[])["once_", "once_", "fade_"])
        {
            game.RunFrames(30);
            Assert.StartsWith(expected, Assert.Single(FindSources()).SceneObject.Name);
            // Only the short first sound gets 40 frames. The checks thus fall at frames 30, 100
            // and 295, while the sounds end near 60, 240 and 420 plus loading; the last wait ends
            // at 460.
            game.RunFrames(expected == "once_" && startedPlayIds.Count == 1 ? 40 : 165);
        }

        Assert.Equal(3, endedPlayIds.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void VolumePauseAndStopAffectOnlyTheChosenSounds()
    {
        // The unknown id also gets a play id of its own, but no source, which is why only two
        // volumes are compared below.
        var playIds = UIAudioManager.Play(AudioCompositeType.Parallel, OnceAudioId, LoopAudioId, UnknownAudioId);
        Assert.Equal(3, playIds!.Distinct().Count());
        game.RunFrames(10);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, 0.5f);
        // A type that neither sound has must change nothing. The music's 0.5 times the new 0.5
        // gives 0.25, and the other sound keeps its 0.5.
        AudioManager.Instance.SetMusicGameVolume((VoiceType)3, 0);
        Assert.Equal([0.5f, 0.25f], FindSources().Select(source => source.Volume));
        Assert.Equal((1, 0.5f), (GlobalData.SoundGameVolume, GlobalData.MusicGameVolume));

        UIAudioManager.PauseAll(true);
        // Five seconds are longer than the clip, so a sound whose time went on during the pause
        // would have ended by now.
        game.RunFrames(300);
        Assert.Equal([false, false], FindSources().Select(source => source.IsPlaying));
        UIAudioManager.PauseParallerNode(false);
        game.RunFrames();
        Assert.Equal([true, true], FindSources().Select(source => source.IsPlaying));
        UIAudioManager.StopParallelNode(VoiceType.Music);
        game.RunFrames();
        Assert.StartsWith("once_", Assert.Single(FindSources()).SceneObject.Name);
    }

    [Fact]
    public void ThePlatformPlaysShortSoundsForTheirListedLength()
    {
        Assert.Contains($"preloadEffect({ClickSoundPath},)", game.Platform.Calls);
        game.RunFrames();
        // Clears the calls of the start, such as the preload, so that the list below can be
        // compared as a whole.
        game.Platform.Calls.Clear();
        UIAudioManager.Play(AudioCompositeType.Parallel, NativeAudioId);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, 0.5f);
        // The listed 1.1 seconds are 66 frames: after 60 the effect is still on, and after 70 it
        // has been stopped. The volume sent to the platform is the entry's 0.5 times the 0.5 just
        // set.
        game.RunFrames(60);
        Assert.Equal([$"playEffect({ClickSoundPath}, False, 1, 0, 0.5)", "setEffectsVolume(0.25)"], game.Platform.Calls);
        game.RunFrames(10);
        Assert.Equal("stopEffect(77)", game.Platform.Calls[^1]);
        Assert.Single(endedPlayIds);
        AssertNothingPlays();
    }

    [Fact]
    public void TheDesktopBridgePlaysShortSounds()
    {
        // Replaces the platform of the test run, so effects become sources in the scene instead of
        // recorded calls.
        NativeBridge.Current = new DesktopBridge();
        var tools = SDKToolManager.Instance;
        tools.PreloadEffect(ClickSoundPath + ",");
        game.RunFrames(5);
        var ids = new[] { Play(false), Play(true), Play(false) };
        game.RunFrames();
        tools.StopEffect(ids[0]);
        tools.SetEffectsVolume(0.25f);
        game.RunFrames(10);
        Assert.Equal([(false, 0.25f), (true, 0.25f), (true, 0.25f)], GetSourceStates());
        game.RunFrames(60);
        // The one-second clips have ended by now and only the loop goes on. The new effect reuses
        // the first idle source, so there are still three, and it starts with its own gain of 0.5
        // rather than the 0.25 set earlier.
        Play(false);
        Assert.Equal([(true, 0.5f), (true, 0.25f), (false, 0.25f)], GetSourceStates());
        tools.End();
        // An effect that is stopped before a frame has run must not begin later, even after End.
        var unheard = Play(false);
        tools.StopEffect(unheard);
        game.RunFrames(5);
        Assert.DoesNotContain(FindSources(), source => source.IsPlaying);

        int Play(bool loops) => tools.PlayEffect(ClickSoundPath, loops, pitch: 1, pan: 0, gain: 0.5f);

        static IEnumerable<(bool, float)> GetSourceStates() => FindSources().Select(source => (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void AFaultySoundEntryDoesNotAffectOtherSounds()
    {
        Assert.Contains(game.Errors, line => line.EndsWith("表[音效表]中有相同键(6)"));
        Assert.Equal(AudioActionType.Once, AudioManager.Instance.GetAudioData(NativeAudioId)!.Ptype);
        game.Errors.Clear();
        // The missing sound must not block the queue: within 20 frames its error is logged and the
        // next sound plays.
        UIAudioManager.Play(AudioCompositeType.Sequence, MissingAudioId, ShortAudioId);
        game.RunFrames(20);
        Assert.Contains(game.Errors, line => line.EndsWith("Path==Audio/Missing.sound"));
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        // Zero is no valid way of combining sounds, and Play answers it with null.
        Assert.Null(UIAudioManager.Play(0, OnceAudioId));
    }

    [Fact]
    public void DestroyingAnObjectStopsItsSounds()
    {
        var place = new SceneObject("ship");
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, LoopAudioId);
        // Without an object to play at, nothing is played, so the only source found belongs to the
        // ship.
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, null, LoopAudioId);
        game.RunFrames(10);
        Assert.Equal(place, Assert.Single(FindSources()).Transform.Parent!.SceneObject);
        SceneAudioManager.Instance.StopAll();
        game.RunFrames();
        Assert.True(place.IsAlive());
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, LoopAudioId);
        game.RunFrames(10);
        place.Destroy();
        game.RunFrames(2);
        // One end comes from StopAll and one from destroying the ship. The play without an object
        // sends none.
        Assert.Equal(2, endedPlayIds.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void AudioWorksAgainAfterTheManagerWasDestroyed()
    {
        UIAudioManager.Play(AudioCompositeType.Single, FadeAudioId);
        game.RunFrames(10);
        AudioManager.Instance.Destroy();
        game.RunFrames(2);
        AssertNothingPlays();
        // Destroying the manager also drops its table, so InitAudioManager has to run again before
        // an id can be found.
        Assert.Null(AudioManager.Instance.GetAudioData(FadeAudioId));
        AudioManager.Instance.InitAudioManager();
        UIAudioManager.Play(AudioCompositeType.Single, FadeAudioId);
        game.RunFrames(10);
        Assert.Single(FindSources());
    }

    /// <summary>
    /// Copies the sources into a list, so the result doesn't change when frames run afterwards.
    /// </summary>
    private static List<AudioSource> FindSources() => [.. Runtime.Current.Scenes.FindComponents<AudioSource>()];

    private static void AssertNothingPlays()
    {
        Assert.Empty(FindSources());
        // A volume listener that remained would mean that a sound ended without cleaning up, even
        // though its source has gone.
        Assert.False(MsgDispatcher.HasEventListener(GlobalEventType.GlobalVolumeChange));
        // Bundles may stay loaded, but no audio bundle may still be referenced.
        Assert.DoesNotContain(Corvane.GetDebugReport().ProviderInfos, bundle => bundle.BundleName.Contains("audio") && bundle.RefCount > 0);
    }
}
