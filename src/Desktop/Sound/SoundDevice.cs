using SDL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Plays the game's sounds. Without a sound device, it logs this once and stays silent.</summary>
internal sealed class SoundDevice
{
    // How much the volume changes in one frame on the way to silence or back. A sudden change would be heard as a click.
    private const float VolumeStepPerFrame = 0.2f;

    private readonly List<SoundStream> activeStreams = [];
    private readonly Stack<SoundStream> idleStreams = new();
    private SDL_AudioDeviceID device;
    private bool hasTriedOpening;
    private float volume = 1;

    /// <param name="isSilent">Whether all sounds are muted; they play on unheard.</param>
    public void Update(List<SoundCommand> commands, bool isSilent)
    {
        if (commands.Count > 0 && TryOpen())
            foreach (var command in commands)
                ExecuteCommand(command);
        for (var i = activeStreams.Count - 1; i >= 0; i--)
            if (!activeStreams[i].Feed())
                MoveToIdle(i);
        var next = Math.Clamp(volume + (isSilent ? -VolumeStepPerFrame : VolumeStepPerFrame), 0, 1);
        if (next != volume && device != 0)
            SDL_SetAudioDeviceGain(device, volume = next);
    }

    /// <summary>Opens the device with the first sound, so that the first picture does not wait for it.</summary>
    private unsafe bool TryOpen()
    {
        if (hasTriedOpening)
            return device != 0;
        hasTriedOpening = true;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && MayHaveSoundCard())
            device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device == 0)
            Log.Warning("There is no sound device; the game is silent.");
        return device != 0;
    }

    /// <summary>Whether there is a sound card. Only ALSA needs this check: it always offers a device, which writes many errors without a card.</summary>
    private static bool MayHaveSoundCard() => SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound/card0");

    private void ExecuteCommand(in SoundCommand command)
    {
        if (command.Kind == SoundCommandKind.Play)
        {
            if (!idleStreams.TryPop(out var stream))
                stream = new SoundStream(device);
            stream.Play(command);
            activeStreams.Add(stream);
            return;
        }

        var index = FindStreamIndex(command.VoiceId);
        if (index < 0)
            return;
        if (command.Kind == SoundCommandKind.ChangeSettings)
        {
            activeStreams[index].ApplyCommand(command);
            return;
        }

        activeStreams[index].FadeOut();
        MoveToIdle(index);
    }

    private int FindStreamIndex(int voice)
    {
        for (var i = 0; i < activeStreams.Count; i++)
            if (activeStreams[i].VoiceId == voice)
                return i;
        return -1;
    }

    private void MoveToIdle(int index)
    {
        activeStreams[index].ReleaseClip();
        idleStreams.Push(activeStreams[index]);
        activeStreams.RemoveAt(index);
    }
}
