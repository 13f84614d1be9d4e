using System.Runtime.CompilerServices;
using SDL;

namespace Pavik.Desktop.Tests;

/// <summary>Tests the sound device with a driver that writes everything into a file instead of playing it.</summary>
// Closing a window shuts the whole library down, so no other test may have a window while these run.
[Collection(nameof(SDL))]
public sealed unsafe class SoundDeviceTests : IDisposable
{
    private readonly string outputPath = Path.GetTempFileName();
    private readonly SoundDevice device = new();

    public SoundDeviceTests()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "disk");
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DISK_OUTPUT_FILE, outputPath);
        // Silences the library, which would warn that the sound goes to a file and not to a device.
        SDL3.SDL_SetLogOutputFunction(null, 0);
    }

    public void Dispose()
    {
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        File.Delete(outputPath);
    }

    [Fact]
    public void AStoppedSoundIsFreedFromMemory()
    {
        var clip = PlayAndStop();
        GC.Collect();
        Assert.False(clip.IsAlive);
        GC.KeepAlive(device);
    }

    [Fact]
    public void AMinimisedWindowIsSilentUntilRestored()
    {
        device.Update([CreatePlayCommand(new AudioClip("Hum", [.. Enumerable.Repeat<short>(9000, 48_000)], channels: 1, frequency: 48_000))], isSilent: false);
        foreach (var isSilent in (bool[])[false, true, false])
            Assert.True(SpinWait.SpinUntil(() => IsHeard(isSilent) == !isSilent, TimeSpan.FromSeconds(20)));
    }

    private static SoundCommand CreatePlayCommand(AudioClip clip)
        => new(SoundCommandKind.Play, VoiceId: 1, clip, Volume: 1, Pitch: 1, Loops: true, PlaybackTime: 0);

    // This is a separate method, because a local variable of the test would keep the clip in memory.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference PlayAndStop()
    {
        var command = CreatePlayCommand(new AudioClip("Song", new short[48_000], channels: 1, frequency: 48_000));
        device.Update([command], isSilent: false);
        device.Update([command with { Kind = SoundCommandKind.Stop }], isSilent: false);
        return new WeakReference(command.Clip);
    }

    /// <summary>Runs one more frame, and tells whether the end of the file holds sound; null while the file is too short.</summary>
    private bool? IsHeard(bool isSilent)
    {
        device.Update([], isSilent);
        Thread.Sleep(10);
        using var written = new FileStream(outputPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var last = new byte[1024];
        if (written.Length < last.Length)
            return null;
        written.Seek(-last.Length, SeekOrigin.End);
        written.ReadExactly(last);
        return last.Any(static one => one != 0);
    }
}
