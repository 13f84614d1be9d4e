using SDL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Sends one sound to the device piece by piece, with the sound's volume and pitch. After its end, the stream can play another sound.</summary>
internal sealed unsafe class SoundStream
{
    // How much of a sound is sent in advance, so that it goes on if a frame takes long. More would be wasted whenever a sound is stopped early.
    private const float BufferedSeconds = 0.5f;

    // How long a stopped sound takes to fade out; if it broke off at once, the player would hear a click.
    private const float FadeOutSeconds = 0.01f;

    private readonly SDL_AudioStream* stream;
    private SoundCommand currentCommand;
    private SampleReader? reader;
    private int nextSampleIndex;

    public SoundStream(SDL_AudioDeviceID device)
    {
        stream = SDL_CreateAudioStream(null, null);
        SDL_BindAudioStream(device, stream);
    }

    public int VoiceId => currentCommand.VoiceId;

    private int BufferedSampleCount => (int)(currentCommand.Clip.SampleRate * currentCommand.Pitch * BufferedSeconds) * currentCommand.Clip.ChannelCount;

    public void Play(in SoundCommand first)
    {
        var clip = first.Clip;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.ChannelCount, freq = clip.SampleRate };
        SDL_SetAudioStreamFormat(stream, &format, null);
        reader = clip.RentReader();
        nextSampleIndex = Math.Min((int)(first.PlaybackTime * clip.SampleRate) * clip.ChannelCount, clip.SampleCount);
        ApplyCommand(first);
        Feed();
    }

    public void ApplyCommand(in SoundCommand changed)
    {
        currentCommand = changed;
        SDL_SetAudioStreamGain(stream, currentCommand.Volume);
        SDL_SetAudioStreamFrequencyRatio(stream, currentCommand.Pitch);
    }

    /// <summary>Ends the sound with a very short fade.</summary>
    public void FadeOut()
    {
        var count = currentCommand.Clip.SampleCount;
        Span<short> rest = stackalloc short[(int)(currentCommand.Clip.SampleRate * FadeOutSeconds) * currentCommand.Clip.ChannelCount];
        SDL_LockAudioStream(stream);
        var unheard = SDL_GetAudioStreamQueued(stream) / sizeof(short);
        SDL_ClearAudioStream(stream);
        for (var i = 0; i < Math.Min(rest.Length, unheard); i++)
        {
            // The place is negative if the sound has just started again from its beginning, while samples from its end are still waiting to be played.
            var place = (nextSampleIndex - unheard + i) % count;
            rest[i] = (short)(ReadSamples(place < 0 ? place + count : place, 1)[0] * (rest.Length - i) / rest.Length);
        }

        QueueSamples(rest);
        SDL_FlushAudioStream(stream);
        SDL_UnlockAudioStream(stream);
    }

    /// <summary>Sends the next samples to the device; returns false once everything has been heard.</summary>
    public bool Feed()
    {
        var count = currentCommand.Clip.SampleCount;
        var missing = BufferedSampleCount - SDL_GetAudioStreamQueued(stream) / sizeof(short);
        while (missing > 0)
        {
            if (nextSampleIndex == count)
            {
                if (!currentCommand.Loops || count == 0)
                {
                    SDL_FlushAudioStream(stream);
                    return SDL_GetAudioStreamAvailable(stream) > 0;
                }

                nextSampleIndex = 0;
            }

            var part = ReadSamples(nextSampleIndex, Math.Min(missing, count - nextSampleIndex));
            QueueSamples(part);
            missing -= part.Length;
            nextSampleIndex += part.Length;
        }

        return true;
    }

    /// <summary>Drops the clip, which may be minutes of music, until the stream gets a new sound to play.</summary>
    public void ReleaseClip()
    {
        if (reader is not null)
            currentCommand.Clip.ReturnReader(reader);
        currentCommand = default;
        reader = null;
    }

    private ReadOnlySpan<short> ReadSamples(int from, int most)
        => reader is null ? currentCommand.Clip.Samples.AsSpan(from, most) : reader.Read(from, most);

    private void QueueSamples(ReadOnlySpan<short> part)
    {
        fixed (short* data = part)
            SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(short));
    }
}
