/*
 * Checks the state of an AudioSource and the commands meant for the sound device while a TestRun
 * supplies the frames. Two tests compare IsPlaying and PlaybackTime after a number of frames. The
 * last one follows a single source through its changes and reads the commands of one frame at a
 * time with GetSoundCommands.
 */
namespace Pavik.Engine.Tests;

/// <summary>Tests how the engine plays sounds. They follow its clock at 60 frames a second, and the clip lasts one second.</summary>
public sealed class SoundTests : IDisposable
{
    private const float TwoFramesSeconds = 2 / 60f + 0.001f;

    /// <summary>
    /// This has to stay above the source, because field initializers run from top to bottom and the
    /// source's object needs the engine.
    /// </summary>
    private readonly TestRun testRun = new();
    /// <summary>
    /// 2000 samples in 2 channels are 1000 per channel, which last one second at 1000 a second.
    /// </summary>
    private readonly AudioClip clip = new("clip", new short[2000], channels: 2, frequency: 1000);
    private readonly AudioSource source = new SceneObject("source").AddComponent<AudioSource>();

    public SoundTests() => source.Clip = clip;

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// The runs of 57 and 63 frames end three frames before and after the clip's end, just outside
    /// the tolerance of two.
    /// </summary>
    [Theory]
    [InlineData(1, false, 0, 0, 57, true, 0.95)]
    [InlineData(1, false, 0, 0, 63, false, 0)]
    [InlineData(2, false, 0, 0, 15, true, 0.5)]
    [InlineData(1, true, 0, 0, 90, true, 0.5)]
    [InlineData(1, false, 0.25, 0, 30, true, 0.75)]
    [InlineData(1, false, 0, 0.5, 15, true, 0)]
    [InlineData(1, false, 0, 0.5, 60, true, 0.5)]
    public void PlaybackTimeAdvancesWithoutASoundDevice(float pitch, bool loops, float start, float delay, int frames, bool plays, float time)
    {
        // Sounds must go on although game time stands still.
        Time.Scale = 0;
        source.Pitch = pitch;
        source.Loops = loops;
        source.PlaybackTime = start;
        source.Play(delay);
        testRun.RunFrames(frames);
        Assert.Equal(plays, source.IsPlaying);
        Assert.Equal(time, source.PlaybackTime, TwoFramesSeconds);
    }

    [Fact]
    public void APausedSoundWaitsAndGoesOn()
    {
        source.Play();
        testRun.RunFrames(30);
        source.Pause();
        testRun.RunFrames(60);
        Assert.False(source.IsPlaying);
        Assert.Equal(0.5f, source.PlaybackTime, TwoFramesSeconds);
        source.Play();
        testRun.RunFrames(15);
        Assert.Equal(0.75f, source.PlaybackTime, TwoFramesSeconds);
        // Play continues a paused source but restarts one that is playing.
        source.Play();
        Assert.Equal(0, source.PlaybackTime);
        source.SceneObject.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void TheSoundDeviceGetsOrdersOnlyForChanges()
    {
        source.Play();
        Assert.Equal(["Play 1 at 0"], GetSoundCommands());
        Assert.Empty(GetSoundCommands());
        source.Volume = 0.5f;
        // The position is 2 / 60 = 0.033, written with two digits. It stays there through the
        // pause.
        Assert.Equal(["ChangeSettings 1 at 0.03"], GetSoundCommands());
        source.Pause();
        Assert.Equal(["Stop 1 at 0.03"], GetSoundCommands());
        source.Resume();
        Assert.Equal(["Play 2 at 0.03"], GetSoundCommands());
        source.Play();
        // Every start takes a new voice number, even after Resume, so the old voice has to be
        // stopped first.
        Assert.Equal(["Stop 2 at 0.03", "Play 3 at 0"], GetSoundCommands());
        testRun.RunFrames(70);
        Assert.False(source.IsPlaying);
        source.Play();
        // Voice 3 played to its end during the 70 frames, so no stop may precede this start.
        Assert.Equal(["Play 4 at 0"], GetSoundCommands());
        source.SceneObject.Destroy();
        Assert.Equal(["Stop 4 at 0"], GetSoundCommands());
    }

    private List<string> GetSoundCommands()
        => testRun.RunFrames().SoundCommands.ConvertAll(
            static command => FormattableString.Invariant($"{command.Kind} {command.VoiceId} at {command.PlaybackTime:0.##}"));
}
