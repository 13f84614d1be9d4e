using SDL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Plays the game's sounds. Without a sound device, it logs this once and stays silent.</summary>
internal sealed class SoundDevice
{
    // How much the volume changes in one frame on the way to silence or back. A sudden change would be heard as a click.
    private const float FadeStep = 0.2f;

    private readonly List<SoundStream> sounding = [];
    private readonly Stack<SoundStream> resting = new();
    private SDL_AudioDeviceID device;
    private bool hasTried;
    private float volume = 1;

    /// <param name="isSilent">Whether all sounds are muted; they play on unheard.</param>
    public void Take(List<SoundOrder> orders, bool isSilent)
    {
        if (orders.Count > 0 && IsOpen())
            foreach (var order in orders)
                Follow(order);
        for (var i = sounding.Count - 1; i >= 0; i--)
            if (!sounding[i].Feed())
                Rest(i);
        var next = Math.Clamp(volume + (isSilent ? -FadeStep : FadeStep), 0, 1);
        if (next != volume && device != 0)
            SDL_SetAudioDeviceGain(device, volume = next);
    }

    /// <summary>Opens the device with the first sound, so that the first picture does not wait for it.</summary>
    private unsafe bool IsOpen()
    {
        if (hasTried)
            return device != 0;
        hasTried = true;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && HasCard())
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0)
            Log.Warning("There is no sound device; the game is silent.");
        return device != 0;
    }

    /// <summary>Whether there is a sound card. Only ALSA needs this check: it always offers a device, and writes many errors when that is opened without a card.</summary>
    private static bool HasCard() => SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound/card0");

    private void Follow(in SoundOrder order)
    {
        if (order.Kind == SoundOrderKind.Play)
        {
            if (!resting.TryPop(out var stream))
                stream = new SoundStream(device);
            stream.Play(order);
            sounding.Add(stream);
            return;
        }

        var index = IndexOf(order.Voice);
        if (index < 0)
            return;
        if (order.Kind == SoundOrderKind.Change)
        {
            sounding[index].Change(order);
            return;
        }

        sounding[index].Silence();
        Rest(index);
    }

    private int IndexOf(int voice)
    {
        for (var i = 0; i < sounding.Count; i++)
            if (sounding[i].Voice == voice)
                return i;
        return -1;
    }

    private void Rest(int index)
    {
        sounding[index].Rest();
        resting.Push(sounding[index]);
        sounding.RemoveAt(index);
    }
}
