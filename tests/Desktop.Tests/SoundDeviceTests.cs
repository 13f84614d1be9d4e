using System.Runtime.CompilerServices;
using SDL;

namespace Pavik.Desktop.Tests;

public sealed class SoundDeviceTests
{
    [Fact]
    public void ASoundThatIsOverLeavesTheMemory()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        var device = new SoundDevice();
        var clip = PlayAndStop(device);
        GC.Collect();
        Assert.False(clip.IsAlive);
        GC.KeepAlive(device);
    }

    // On its own, so that no variable holds the clip.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference PlayAndStop(SoundDevice device)
    {
        var clip = new AudioClip("Song", new short[48_000], channels: 1, frequency: 48_000);
        var order = new SoundOrder(SoundOrderKind.Play, Voice: 1, clip, Volume: 1, Pitch: 1, Loops: true, Position: 0);
        device.Take([order]);
        device.Take([order with { Kind = SoundOrderKind.Stop }]);
        return new WeakReference(clip);
    }
}
