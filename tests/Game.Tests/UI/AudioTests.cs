using System.Runtime.CompilerServices;
using AssetBundles;

namespace Pavik.Game.Tests;

/// <summary>Tests how sounds are played. Every clip lasts three seconds, at 60 frames a second.</summary>
public sealed class AudioTests : IDisposable
{
    private const int Once = 1;
    private const int Short = 2;
    private const int Loop = 3;
    private const int Fade = 4;
    private const int LoopFade = 5;
    private const int Native = 6;
    private const int Missing = 7;
    private const int Nothing = 99;
    private const float OneFrame = 1 / 60f + 0.001f;

    private readonly GameRun run = new();
    private readonly List<object?> started = [];
    private readonly List<object?> ended = [];

    public AudioTests()
    {
        TestBundle.WriteSilence("audio/test", seconds: 3);
        TestBundle.WriteSilence(Click.Replace(".sound", ""), seconds: 1);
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
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayStart, args => started.Add(args![0]));
        MsgDispatcher.AddEventListener(GlobalEventType.AudioPlayEnd, args => ended.Add(args![0]));
        FerroxEntry.Initialize(FerroxEntry.GetModule<TimeModule>(), null);
        FerroxEntry.GetModule<ResourcesModule>().LoadAsset("data/config", found => ConfigRead.configRes = found);
        FerroxEntry.Start();
        UpdateManager.AddHandle(static () => FerroxEntry.Update(Time.Delta, Time.UnscaledDelta));
        run.Frame(5);
        AudioManager.Instance.InitAudioManager();
    }

    private static UIAudioManager Manager => UIAudioManager.Instance;

    private static string Click => $"{AppSetting.PlatformName}/{AppSetting.MineGameName}/audio/once/Click.sound";

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(Once, 170, 190)]
    [InlineData(Short, 50, 70)]
    [InlineData(Fade, 170, 190)]
    public void AFinishedSoundFreesItsResources(int id, int framesBefore, int framesAfter)
    {
        var playIds = Manager.Play(AudioCompositeType.Parallel, id);
        run.Frame(framesBefore);
        Assert.Equal(playIds!.Cast<object>(), started);
        Assert.True(Assert.Single(Sources()).IsPlaying);
        run.Frame(framesAfter - framesBefore);
        Assert.Equal(started, ended);
        AssertNothingPlays();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MusicPausesUntilAllWindowsWithTheirOwnTuneClose(bool hasBegun)
    {
        Manager.Play(AudioCompositeType.Single, Loop);
        if (hasBegun)
            run.Frame(5);
        var first = ShowTune();
        run.Frame(2);
        var second = ShowTune();
        run.Frame(5);
        var music = Assert.Single(Sources());
        Assert.False(music.IsPlaying);
        first.DestroyNow();
        run.Frame(5);
        Assert.False(music.IsPlaying);
        second.DestroyNow();
        Assert.True(music.IsPlaying);

        static SceneObject ShowTune()
        {
            var window = new SceneObject("window", hasRect: true);
            window.AddComponent<Proj_pavik.KitMotion>().RestsMusic = true;
            return window;
        }
    }

    [Theory]
    [InlineData(Loop)]
    [InlineData(LoopFade)]
    public void StoppedMusicIsUnloadedFromMemory(int id)
    {
        Manager.Play(AudioCompositeType.Single, id);
        run.Frame(100);
        var clip = WatchClip();
        Manager.StopAll();
        run.Frame(5);
        Corvane.UnloadAllExcept([]);
        Assert.False(clip.IsAlive);

        // This is a separate method, because a local variable of the test would keep the clip in memory.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference WatchClip() => new(Assert.Single(Sources()).Clip);
    }

    [Theory]
    [InlineData(Loop)]
    [InlineData(LoopFade)]
    public void ALoopGoesOnUntilItIsStopped(int id)
    {
        var playIds = Manager.Play(AudioCompositeType.Parallel, id);
        run.Frame(1000);
        Assert.True(Assert.Single(Sources()).IsPlaying);
        Manager.StopParallelAudioByGUID(playIds![0]);
        // A second stop must not end the fade-out early.
        Manager.StopParallelAudioByGUID(playIds[0]);
        run.Frame(70);
        Assert.Equal(started, ended);
        AssertNothingPlays();
    }

    [Theory]
    [InlineData(Once)]
    [InlineData(Loop)]
    [InlineData(Fade)]
    [InlineData(LoopFade)]
    public void ASoundStoppedWhileItsClipLoadsIsNeverHeard(int id)
    {
        var playIds = Manager.Play(AudioCompositeType.Parallel, id);
        Manager.StopParallelNode(0);
        Assert.Equal(playIds!.Cast<object>(), ended);
        run.Frame(20);
        Assert.Empty(started);
        AssertNothingPlays();
    }

    [Fact]
    public void AFadingLoopFadesInAndOutInEveryRound()
    {
        Manager.Play(AudioCompositeType.Single, LoopFade);
        run.Frame(10);
        var source = Assert.Single(Sources());
        for (var frame = 0; frame < 700; frame++)
        {
            run.Frame();
            // Sets the sound back by two frames, because sounds and the game's clock drift apart a little.
            if (frame == 150)
                source.PlaybackTime -= 2 * OneFrame;
            // The volume rises in the first second of every round and falls in the last.
            var expected = 0.5f * Math.Min(1, Math.Min(source.PlaybackTime, 3 - source.PlaybackTime));
            Assert.Equal(expected, source.Volume, 3 * OneFrame);
        }
    }

    [Theory]
    [InlineData(Loop, 0, 10)]
    [InlineData(Fade, 0, 80)]
    [InlineData(Fade, 150, 10)]
    [InlineData(LoopFade, 150, 10)]
    [InlineData(Nothing, 0, 10)]
    public void TheLatestRequestedMusicStartsWhenTheOldMusicEnds(int id, int framesPlayed, int framesToWait)
    {
        Manager.Play(AudioCompositeType.Single, id);
        run.Frame(10 + framesPlayed);
        Manager.Play(AudioCompositeType.Single, LoopFade);
        Manager.Play(AudioCompositeType.Single, Loop);
        run.Frame(framesToWait);
        Assert.StartsWith("loop_", Assert.Single(Sources()).SceneObject.Name);
        Manager.StopAll();
        run.Frame(2);
        AssertNothingPlays();
    }

    [Fact]
    public void MusicCanBePlayedAgainAfterEveryKindOfStop()
    {
        foreach (var stop in (Action[])[() => Manager.StopSingleNode(true), Manager.StopAll, AudioManager.Instance.ClearNode])
        {
            Manager.Play(AudioCompositeType.Single, Fade);
            run.Frame(30);
            Assert.Single(Sources());
            stop();
            run.Frame(2);
            AssertNothingPlays();
        }
    }

    [Fact]
    public void ASoundQueuePlaysEachSoundOnceAndInOrder()
    {
        Manager.Play(AudioCompositeType.Sequence, Short, Loop, Fade);
        foreach (var expected in (string[])["once_", "once_", "fade_"])
        {
            run.Frame(30);
            Assert.StartsWith(expected, Assert.Single(Sources()).SceneObject.Name);
            run.Frame(expected == "once_" && started.Count == 1 ? 40 : 165);
        }

        Assert.Equal(3, ended.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void VolumePauseAndStopAffectOnlyTheChosenSounds()
    {
        var playIds = Manager.Play(AudioCompositeType.Parallel, Once, Loop, Nothing);
        Assert.Equal(3, playIds!.Distinct().Count());
        run.Frame(10);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Music, 0.5f);
        AudioManager.Instance.SetMusicGameVolume((VoiceType)3, 0);
        Assert.Equal([0.5f, 0.25f], Sources().Select(source => source.Volume));
        Assert.Equal((1, 0.5f), (GlobalData.SoundGameVolume, GlobalData.MusicGameVolume));

        Manager.PauseAll(true);
        run.Frame(300);
        Assert.Equal([false, false], Sources().Select(source => source.IsPlaying));
        Manager.PauseParallerNode(false);
        run.Frame();
        Assert.Equal([true, true], Sources().Select(source => source.IsPlaying));
        Manager.StopParallelNode(VoiceType.Music);
        run.Frame();
        Assert.StartsWith("once_", Assert.Single(Sources()).SceneObject.Name);
    }

    [Fact]
    public void ThePlatformPlaysShortSoundsForTheirListedLength()
    {
        Assert.Contains($"preloadEffect({Click},)", run.Platform.Calls);
        run.Frame();
        run.Platform.Calls.Clear();
        Manager.Play(AudioCompositeType.Parallel, Native);
        AudioManager.Instance.SetMusicGameVolume(VoiceType.Sound, 0.5f);
        run.Frame(60);
        Assert.Equal([$"playEffect({Click}, False, 1, 0, 0.5)", "setEffectsVolume(0.25)"], run.Platform.Calls);
        run.Frame(10);
        Assert.Equal("stopEffect(77)", run.Platform.Calls[^1]);
        Assert.Single(ended);
        AssertNothingPlays();
    }

    [Fact]
    public void TheDesktopBridgePlaysShortSounds()
    {
        NativeBridge.Current = new DesktopBridge();
        var tools = SDKToolManager.Instance;
        tools.PreloadEffect(Click + ",");
        run.Frame(5);
        var ids = new[] { Play(false), Play(true), Play(false) };
        run.Frame();
        tools.StopEffect(ids[0]);
        tools.SetEffectsVolume(0.25f);
        run.Frame(10);
        Assert.Equal([(false, 0.25f), (true, 0.25f), (true, 0.25f)], Playing());
        run.Frame(60);
        Play(false);
        Assert.Equal([(true, 0.5f), (true, 0.25f), (false, 0.25f)], Playing());
        tools.End();
        var unheard = Play(false);
        tools.StopEffect(unheard);
        run.Frame(5);
        Assert.DoesNotContain(Sources(), source => source.IsPlaying);

        int Play(bool loops) => tools.PlayEffect(Click, loops, pitch: 1, pan: 0, gain: 0.5f);

        static IEnumerable<(bool, float)> Playing() => Sources().Select(source => (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void AFaultySoundEntryDoesNotAffectOtherSounds()
    {
        Assert.Contains(run.Errors, line => line.EndsWith("表[音效表]中有相同键(6)"));
        Assert.Equal(AudioActionType.Once, AudioManager.Instance.GetAudioData(Native)!.Ptype);
        run.Errors.Clear();
        Manager.Play(AudioCompositeType.Sequence, Missing, Short);
        run.Frame(20);
        Assert.Contains(run.Errors, line => line.EndsWith("Path==Audio/Missing.sound"));
        Assert.True(Assert.Single(Sources()).IsPlaying);
        Assert.Null(Manager.Play(0, Once));
    }

    [Fact]
    public void DestroyingAnObjectStopsItsSounds()
    {
        var place = new SceneObject("ship");
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, Loop);
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, null, Loop);
        run.Frame(10);
        Assert.Equal(place, Assert.Single(Sources()).Transform.Parent!.SceneObject);
        SceneAudioManager.Instance.StopAll();
        run.Frame();
        Assert.True(place.IsAlive());
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, place, Loop);
        run.Frame(10);
        place.Destroy();
        run.Frame(2);
        Assert.Equal(2, ended.Count);
        AssertNothingPlays();
    }

    [Fact]
    public void AudioWorksAgainAfterTheManagerWasDestroyed()
    {
        Manager.Play(AudioCompositeType.Single, Fade);
        run.Frame(10);
        AudioManager.Instance.Destroy();
        run.Frame(2);
        AssertNothingPlays();
        Assert.Null(AudioManager.Instance.GetAudioData(Fade));
        AudioManager.Instance.InitAudioManager();
        Manager.Play(AudioCompositeType.Single, Fade);
        run.Frame(10);
        Assert.Single(Sources());
    }

    private static List<AudioSource> Sources() => [.. Runtime.Current.Scenes.FindComponents<AudioSource>()];

    private static void AssertNothingPlays()
    {
        Assert.Empty(Sources());
        Assert.False(MsgDispatcher.HasEventListener(GlobalEventType.GlobalVolumeChange));
        Assert.DoesNotContain(Corvane.GetDebugReport().ProviderInfos, bundle => bundle.BundleName.Contains("audio") && bundle.RefCount > 0);
    }
}
