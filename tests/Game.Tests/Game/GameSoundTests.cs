/*
 * Checks when sounds start, stop, pause and repeat, and how volumes and mutes are applied and
 * saved. The constructor packs two sounds into a bundle and adds a table row for each, so
 * PlaySound can find them by number. The tests then play them through AutoSound and look at the
 * audio sources under MyAudioManager while frames run at sixty to a second.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GameSoundTests : IDisposable
{
    private readonly GameRun game = new();

    public GameSoundTests()
    {
        // The field initializer has already created the run, which must exist before data is
        // written. Each sound has 2000 samples at 1000 per second and so lasts 2 seconds.
        DataFiles.Write($"{AssetStore.BundleFolder}/{AssetStore.PackedBundleName}", BundleSerializer.Write("packed",
        [
            .. from name in (string[])["Audio/Click", "Audio/Boom"]
               select (name, AssetKinds.Sound, name, SoundSerializer.Write(new short[2000], channels: 1, frequency: 1000)),
        ]));
        MyAudioInfoDictionary.Instance.TempInit("""{"id":2020,"Ptype":1,"Vol":50,"ResPath":"Audio/Click.sound"}""");
        // The different Ptype matters: sound 2006 repeats while its object is active, whereas 2020
        // plays once.
        MyAudioInfoDictionary.Instance.TempInit("""{"id":2006,"Ptype":2,"Vol":50,"ResPath":"Audio/Boom.sound"}""");
    }

    private static MyAudioManager MyAudioManager => MyAudioManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void SoundsPlayDuringPausesButNotTwiceInQuickSuccession()
    {
        Time.Scale = 0;
        var source = AutoSound.PlaySound(AudioDefine.ui_click02_2020)!;
        // The row's Vol of 50 becomes a source volume of 0.5.
        Assert.Equal(0.5f, source.Volume);
        game.RunFrames(2);
        // Two frames after the first start, a repeat is refused with null; after a third frame it
        // is accepted on another source.
        Assert.Null(AutoSound.PlaySound(2020));
        game.RunFrames();
        Assert.NotSame(source, AutoSound.PlaySound(2020));
        // The first sound has run for 103 frames here, about 1.7 seconds, and for 133 after the
        // next step, beyond its 2 seconds. Time.Scale is 0, so it follows real frame time.
        game.RunFrames(100);
        Assert.True(source.IsPlaying);
        game.RunFrames(30);
        Assert.False(source.IsPlaying);
        Assert.Equal(3, MyAudioManager.SceneObject.GetComponentsInChildren<AudioSource>().Count);
        AutoSound.PlaySound(2020);
        // Two sources were used for the clicks and one belongs to the music. A further click
        // reuses a finished source, so the number stays at 3.
        Assert.Equal(3, MyAudioManager.SceneObject.GetComponentsInChildren<AudioSource>().Count);
    }

    [Fact]
    public void ALoopingSoundPlaysWhileItsObjectIsActive()
    {
        var laser = new SceneObject("laser");
        // The sound starts when the object is activated, so the object is switched off until its
        // sound number is set.
        laser.SetActive(false);
        laser.AddComponent<AutoSound>().audioEnum = AudioDefine.battle_laser_2006;
        laser.SetActive(true);
        // About 3.3 seconds, longer than the sound, so it must have started over.
        game.RunFrames(200);
        var source = Assert.Single(MyAudioManager.SceneObject.GetComponentsInChildren<AudioSource>(), one => one.IsPlaying);
        Time.Scale = 0;
        game.RunFrames();
        Assert.False(source.IsPlaying);
        Time.Scale = 1;
        game.RunFrames();
        Assert.True(source.IsPlaying);
        laser.SetActive(false);
        Assert.False(source.IsPlaying);

        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        laser.SetActive(true);
        // Outside a running battle, activating the object doesn't start the sound.
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void VolumesAndMutesAreKeptAfterARestart()
    {
        Assert.Equal(
            (55, 70, false, false),
            (MyAudioManager.BgmVolume, MyAudioManager.SoundVolume, MyAudioManager.BgmMuteState, MyAudioManager.SoundsMuteState));
        Assert.Equal((55, 70), (Preferences.GetInt("BgmVolume"), Preferences.GetInt("SoundsVolume")));
        var music = MyAudioManager.GetComponentInChildren<VolumeGradient>()!.GetComponent<AudioSource>()!;
        game.RunFrames();
        Assert.Equal(0.55f, music.Volume);
        MyAudioManager.SoundVolume = 30;
        game.RunFrames(5);
        // Setting the sound volume also reaches this source, which goes from 0.55 to 0.3 within
        // five frames.
        Assert.Equal(0.3f, music.Volume);

        MyAudioManager.SoundsMuteState = true;
        // Muting works in two ways: the click's source is marked as muted, while the repeating
        // sound gets a volume of 0.
        Assert.Equal((true, 0), (AutoSound.PlaySound(2020)!.IsMuted, AutoSound.PlaySound(2006)!.Volume));
        // The restart reads the settings back from storage, so they are saved first.
        Preferences.Save();
        game.Restart();
        Assert.Equal(
            (55, 30, false, true),
            (MyAudioManager.BgmVolume, MyAudioManager.SoundVolume, MyAudioManager.BgmMuteState, MyAudioManager.SoundsMuteState));
    }
}
