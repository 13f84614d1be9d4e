using System.Runtime.CompilerServices;
using SDL;

namespace Pavik.Desktop.Tests;

/// <summary>Everything that a device would play goes into a file.</summary>
// A window that closes ends all that the library holds, so no test has one meanwhile.
[Collection(nameof(SDL))]
public sealed unsafe class SoundDeviceTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();
    private readonly SoundDevice device = new();

    public SoundDeviceTests()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        // It would warn that nobody hears it.
        SDL3.SDL_SetLogOutputFunction(null, 0);
    }

    public void Dispose()
    {
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        File.Delete(file);
    }

    [Fact]
    public void ASoundThatIsOverLeavesTheMemory()
    {
        var clip = PlayAndStop();
        GC.Collect();
        Assert.False(clip.IsAlive);
        GC.KeepAlive(device);
    }

    [Fact]
    public void AMinimizedWindowIsSilentUntilItIsBack()
    {
        device.Take([Play(new AudioClip("Hum", [.. Enumerable.Repeat<short>(9000, 48_000)], channels: 1, frequency: 48_000))], isSilent: false);
        foreach (var isSilent in (bool[])[false, true, false])
            Assert.True(SpinWait.SpinUntil(() => IsHeard(isSilent) == !isSilent, TimeSpan.FromSeconds(20)));
    }

    private static SoundOrder Play(AudioClip clip) => new(SoundOrderKind.Play, Voice: 1, clip, Volume: 1, Pitch: 1, Loops: true, Position: 0);

    // On its own, so that no variable holds the clip.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayAndStop()
    {
        var order = Play(new AudioClip("Song", new short[48_000], channels: 1, frequency: 48_000));
        device.Take([order], isSilent: false);
        device.Take([order with { Kind = SoundOrderKind.Stop }], isSilent: false);
        return new WeakReference(order.Clip);
    }

    /// <summary>One more frame, and what came last.</summary>
    private bool? IsHeard(bool isSilent)
    {
        device.Take([], isSilent);
        Thread.Sleep(10);
        using var written = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var last = new byte[1024];
        if (written.Length < last.Length)
            return null;
        written.Seek(-last.Length, SeekOrigin.End);
        written.ReadExactly(last);
        return last.Any(static one => one != 0);
    }
}
