using System.Runtime.CompilerServices;
using AssetBundles;

namespace Pavik.Game.Tests;

/// <summary>Tests how sounds are played. Every clip lasts three seconds, at 60 frames a second.</summary>
public sealed class AudioTests : IDisposable
{
    private const int OnceAudioId = 1;
    private const int ShortAudioId = 2;
    private const int LoopAudioId = 3;
    private const int FadeAudioId = 4;
    private const int LoopFadeAudioId = 5;
    private const int NativeAudioId = 6;
    private const int MissingAudioId = 7;
    private const int UnknownAudioId = 99;
    private const float FrameSeconds = 1 / 60f + 0.001f;

    private readonly GameRun run = new();
    private readonly List<object?> startedPlayIds = [];
    private readonly List<object?> endedPlayIds = [];

    public AudioTests()
    {
        TestBundle.WriteSilence("audio/test", seconds: 3);
        TestBundle.WriteSilence(ClickSoundPath.Replace(".sound", ""), seconds: 1);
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
        run.Platform.Answers["playEffect"] = 77;
        UserDataPrefs.OnInit();
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayStart, args => startedPlayIds.Add(args![0]));
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayEnd, args => endedPlayIds.Add(args![0]));
        FerroxEntry.Initialize(FerroxEntry.GetModule<TimeModule>(), null);
        FerroxEntry.GetModule<ResourcesModule>().LoadAsset("data/config", found => ConfigRead.configRes = found);
        FerroxEntry.Start();
        UpdateManager.AddHandle(static () => FerroxEntry.Update(Time.Delta, Time.UnscaledDelta));
        run.RunFrames(5);
        AudioManager.Instance.InitAudioManager();
    }

    private static UIAudioManager UiAudio => UIAudioManager.Instance;

    private static string ClickSoundPath => $"{AppSetting.PlatformName}/{AppSetting.MineGameName}/audio/once/Click.sound";

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(OnceAudioId, 170, 190)]
    [InlineData(ShortAudioId, 50, 70)]
    [InlineData(FadeAudioId, 170, 190)]
    public void AFinishedSoundFreesItsResources(int id, int framesBefore, int framesAfter)
    {
        var playIds = UiAudio.Play(AudioCompositeType.Parallel, id);
        run.RunFrames(framesBefore);
        Assert.Equal(playIds!.Cast<object>(), startedPlayIds);
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        run.RunFrames(framesAfter - framesBefore);
        Assert.Equal(startedPlayIds, endedPlayIds);
        AssertNothingPlays();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MusicPausesUntilAllWindowsWithTheirOwnTuneClose(bool hasBegun)
    {
        UiAudio.Play(AudioCompositeType.Single, LoopAudioId);
        if (hasBegun)
            run.RunFrames(5);
        var first = ShowWindowWithTune();
        run.RunFrames(2);
        var second = ShowWindowWithTune();
        run.RunFrames(5);
        var music = Assert.Single(FindSources());
        Assert.False(music.IsPlaying);
        first.DestroyNow();
        run.RunFrames(5);
        Assert.False(music.IsPlaying);
        second.DestroyNow();
        Assert.True(music.IsPlaying);

        static SceneObject ShowWindowWithTune()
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
        UiAudio.Play(AudioCompositeType.Single, id);
        run.RunFrames(100);
        var clip = CreateClipReference();
        UiAudio.StopAll();
        run.RunFrames(5);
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
        var playIds = UiAudio.Play(AudioCompositeType.Parallel, id);
        run.RunFrames(1000);
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        UiAudio.StopParallelAudioByGUID(playIds![0]);
        // A second stop must not end the fade-out early.
        UiAudio.StopParallelAudioByGUID(playIds[0]);
        run.RunFrames(70);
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
        var playIds = UiAudio.Play(AudioCompositeType.Parallel, id);
        UiAudio.StopParallelNode(0);
        Assert.Equal(playIds!.Cast<object>(), endedPlayIds);
        run.RunFrames(20);
        Assert.Empty(startedPlayIds);
        AssertNothingPlays();
    }

    [Fact]
    public void AFadingLoopFadesInAndOutInEveryRound()
    {
        UiAudio.Play(AudioCompositeType.Single, LoopFadeAudioId);
        run.RunFrames(10);
        var source = Assert.Single(FindSources());
        for (var frame = 0; frame < 700; frame++)
        {
            run.RunFrames();
            // Sets the sound back by two frames, because sounds and the game's clock drift apart a little.
            if (frame == 150)
                source.PlaybackTime -= 2 * FrameSeconds;
            // The volume rises in the first second of every round and falls in the last.
            var expected = 0.5f * Math.Min(1, Math.Min(source.PlaybackTime, 3 - source.PlaybackTime));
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
        UiAudio.Play(AudioCompositeType.Single, id);
        run.RunFrames(10 + framesPlayed);
        UiAudio.Play(AudioCompositeType.Single, LoopFadeAudioId);
        UiAudio.Play(AudioCompositeType.Single, LoopAudioId);
        run.RunFrames(framesToWait);
        Assert.StartsWith("loop_", Assert.Single(FindSources()).SceneObject.Name);
        UiAudio.StopAll();
        run.RunFrames(2);
        AssertNothingPlays();
    }

    [Fact]
    public void MusicCanBePlayedAgainAfterEveryKindOfStop()
    {
        foreach (var stop in (Action[])[() => UiAudio.StopSingleNode(true), UiAudio.StopAll, AudioManager.Instance.ClearNode])
        {
            UiAudio.Play(AudioCompositeType.Single, FadeAudioId);
            run.RunFrames(30);
            Assert.Single(FindSources());
            stop();
            run.RunFrames(2);
            AssertNothingPlays();
        }
    }

    [Fact]
    public void ASoundQueuePlaysEachSoundOnceAndInOrder()
    {
        UiAudio.Play(AudioCompositeType.Sequence, ShortAudioId, LoopAudioId, FadeAudioId);
        foreach (var expected in (string[])["once_", "once_", "fade_"])
        {
            run.RunFrames(30);
            Assert.StartsWith(expected, Assert.Single(FindSources()).SceneObject.Name);
            run.RunFrames(expected == "once_" && startedPlayIds.Count == 1 ? 40 : 165);
        }

        Assert.Equal(3, endedPlayIds.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void VolumePauseAndStopAffectOnlyTheChosenSounds()
    {
        var playIds = UiAudio.Play(AudioCompositeType.Parallel, OnceAudioId, LoopAudioId, UnknownAudioId);
        Assert.Equal(3, playIds!.Distinct().Count());
        run.RunFrames(10);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, 0.5f);
        AudioManager.Instance.SetMusicGameVolume((VoiceType)3, 0);
        Assert.Equal([0.5f, 0.25f], FindSources().Select(source => source.Volume));
        Assert.Equal((1, 0.5f), (GlobalData.SoundGameVolume, GlobalData.MusicGameVolume));

        UiAudio.PauseAll(true);
        run.RunFrames(300);
        Assert.Equal([false, false], FindSources().Select(source => source.IsPlaying));
        UiAudio.PauseParallerNode(false);
        run.RunFrames();
        Assert.Equal([true, true], FindSources().Select(source => source.IsPlaying));
        UiAudio.StopParallelNode(VoiceType.Music);
        run.RunFrames();
        Assert.StartsWith("once_", Assert.Single(FindSources()).SceneObject.Name);
    }

    [Fact]
    public void ThePlatformPlaysShortSoundsForTheirListedLength()
    {
        Assert.Contains($"preloadEffect({ClickSoundPath},)", run.Platform.Calls);
        run.RunFrames();
        run.Platform.Calls.Clear();
        UiAudio.Play(AudioCompositeType.Parallel, NativeAudioId);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, 0.5f);
        run.RunFrames(60);
        Assert.Equal([$"playEffect({ClickSoundPath}, False, 1, 0, 0.5)", "setEffectsVolume(0.25)"], run.Platform.Calls);
        run.RunFrames(10);
        Assert.Equal("stopEffect(77)", run.Platform.Calls[^1]);
        Assert.Single(endedPlayIds);
        AssertNothingPlays();
    }

    [Fact]
    public void TheDesktopBridgePlaysShortSounds()
    {
        NativeBridge.Current = new DesktopBridge();
        var tools = SDKToolManager.Instance;
        tools.PreloadEffect(ClickSoundPath + ",");
        run.RunFrames(5);
        var ids = new[] { Play(false), Play(true), Play(false) };
        run.RunFrames();
        tools.StopEffect(ids[0]);
        tools.SetEffectsVolume(0.25f);
        run.RunFrames(10);
        Assert.Equal([(false, 0.25f), (true, 0.25f), (true, 0.25f)], GetSourceStates());
        run.RunFrames(60);
        Play(false);
        Assert.Equal([(true, 0.5f), (true, 0.25f), (false, 0.25f)], GetSourceStates());
        tools.End();
        var unheard = Play(false);
        tools.StopEffect(unheard);
        run.RunFrames(5);
        Assert.DoesNotContain(FindSources(), source => source.IsPlaying);

        int Play(bool loops) => tools.PlayEffect(ClickSoundPath, loops, pitch: 1, pan: 0, gain: 0.5f);

        static IEnumerable<(bool, float)> GetSourceStates() => FindSources().Select(source => (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void AFaultySoundEntryDoesNotAffectOtherSounds()
    {
        Assert.Contains(run.Errors, line => line.EndsWith("表[音效表]中有相同键(6)"));
        Assert.Equal(AudioActionType.Once, AudioManager.Instance.GetAudioData(NativeAudioId)!.Ptype);
        run.Errors.Clear();
        UiAudio.Play(AudioCompositeType.Sequence, MissingAudioId, ShortAudioId);
        run.RunFrames(20);
        Assert.Contains(run.Errors, line => line.EndsWith("Path==Audio/Missing.sound"));
        Assert.True(Assert.Single(FindSources()).IsPlaying);
        Assert.Null(UiAudio.Play(0, OnceAudioId));
    }

    [Fact]
    public void DestroyingAnObjectStopsItsSounds()
    {
        var place = new SceneObject("ship");
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, LoopAudioId);
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, null, LoopAudioId);
        run.RunFrames(10);
        Assert.Equal(place, Assert.Single(FindSources()).Transform.Parent!.SceneObject);
        SceneAudioManager.Instance.StopAll();
        run.RunFrames();
        Assert.True(place.IsAlive());
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, LoopAudioId);
        run.RunFrames(10);
        place.Destroy();
        run.RunFrames(2);
        Assert.Equal(2, endedPlayIds.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void AudioWorksAgainAfterTheManagerWasDestroyed()
    {
        UiAudio.Play(AudioCompositeType.Single, FadeAudioId);
        run.RunFrames(10);
        AudioManager.Instance.Destroy();
        run.RunFrames(2);
        AssertNothingPlays();
        Assert.Null(AudioManager.Instance.GetAudioData(FadeAudioId));
        AudioManager.Instance.InitAudioManager();
        UiAudio.Play(AudioCompositeType.Single, FadeAudioId);
        run.RunFrames(10);
        Assert.Single(FindSources());
    }

    private static List<AudioSource> FindSources() => [.. Runtime.Current.Scenes.FindComponents<AudioSource>()];

    private static void AssertNothingPlays()
    {
        Assert.Empty(FindSources());
        Assert.False(MsgDispatcher.HasEventListener(GlobalEventType.GlobalVolumeChange));
        Assert.DoesNotContain(Corvane.GetDebugReport().ProviderInfos, bundle => bundle.BundleName.Contains("audio") && bundle.RefCount > 0);
    }
}
