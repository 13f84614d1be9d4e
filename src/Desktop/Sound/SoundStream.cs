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
    private SoundCommand order;
    private SampleReader? reader;
    private int next;

    public SoundStream(SDL_AudioDeviceID device)
    {
        stream = SDL_CreateAudioStream(null, null);
        SDL_BindAudioStream(device, stream);
    }

    public int Voice => order.Voice;

    private int BufferedSampleCount => (int)(order.Clip.Frequency * order.Pitch * BufferedSeconds) * order.Clip.ChannelCount;

    public void Play(in SoundCommand first)
    {
        var clip = first.Clip;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.ChannelCount, freq = clip.Frequency };
        SDL_SetAudioStreamFormat(stream, &format, null);
        reader = clip.RentReader();
        next = Math.Min((int)(first.Position * clip.Frequency) * clip.ChannelCount, clip.SampleCount);
        Change(first);
        Feed();
    }

    public void Change(in SoundCommand changed)
    {
        order = changed;
        SDL_SetAudioStreamGain(stream, order.Volume);
        SDL_SetAudioStreamFrequencyRatio(stream, order.Pitch);
    }

    /// <summary>Ends the sound with a very short fade.</summary>
    public void FadeOut()
    {
        var count = order.Clip.SampleCount;
        Span<short> rest = stackalloc short[(int)(order.Clip.Frequency * FadeOutSeconds) * order.Clip.ChannelCount];
        SDL_LockAudioStream(stream);
        var unheard = SDL_GetAudioStreamQueued(stream) / sizeof(short);
        SDL_ClearAudioStream(stream);
        for (var i = 0; i < Math.Min(rest.Length, unheard); i++)
        {
            // The place is negative if the sound has just started again from its beginning, while samples from its end are still waiting to be played.
            var place = (next - unheard + i) % count;
            rest[i] = (short)(Read(place < 0 ? place + count : place, 1)[0] * (rest.Length - i) / rest.Length);
        }

        QueueSamples(rest);
        SDL_FlushAudioStream(stream);
        SDL_UnlockAudioStream(stream);
    }

    /// <summary>Sends the next samples to the device; returns false once everything has been heard.</summary>
    public bool Feed()
    {
        var count = order.Clip.SampleCount;
        var missing = BufferedSampleCount - SDL_GetAudioStreamQueued(stream) / sizeof(short);
        while (missing > 0)
        {
            if (next == count)
            {
                if (!order.Loops || count == 0)
                {
                    SDL_FlushAudioStream(stream);
                    return SDL_GetAudioStreamAvailable(stream) > 0;
                }

                next = 0;
            }

            var part = Read(next, Math.Min(missing, count - next));
            QueueSamples(part);
            missing -= part.Length;
            next += part.Length;
        }

        return true;
    }

    /// <summary>Drops the clip, which may be minutes of music, until the stream gets a new sound to play.</summary>
    public void Rest()
    {
        if (reader is not null)
            order.Clip.ReturnReader(reader);
        order = default;
        reader = null;
    }

    private ReadOnlySpan<short> Read(int from, int most)
        => reader is null ? order.Clip.Samples.AsSpan(from, most) : reader.Read(from, most);

    private void QueueSamples(ReadOnlySpan<short> part)
    {
        fixed (short* data = part)
            SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(short));
    }
}
