using SDL;
using static SDL.SDL3;

namespace Pavik.Desktop;

/// <summary>Feeds one sound to the device bit by bit, at its own volume and pitch; used again for the next one.</summary>
internal sealed unsafe class SoundStream
{
    // Enough for a frame that hangs; more would only be copied in vain when the sound is stopped.
    private const float SecondsAhead = 0.5f;

    // A wave that breaks off is heard as a click.
    private const float SecondsToSilence = 0.01f;

    private readonly SDL_AudioStream* stream;
    private SoundOrder order;
    private SampleReader? reader;
    private int next;

    public SoundStream(SDL_AudioDeviceID device)
    {
        stream = SDL_CreateAudioStream(null, null);
        SDL_BindAudioStream(device, stream);
    }

    public int Voice => order.Voice;

    private int SamplesAhead => (int)(order.Clip.Frequency * order.Pitch * SecondsAhead) * order.Clip.Channels;

    public void Play(in SoundOrder first)
    {
        var clip = first.Clip;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = clip.Channels, freq = clip.Frequency };
        SDL_SetAudioStreamFormat(stream, &format, null);
        reader = clip.TakeReader();
        next = Math.Min((int)(first.Position * clip.Frequency) * clip.Channels, clip.SampleCount);
        Change(first);
        Feed();
    }

    public void Change(in SoundOrder changed)
    {
        order = changed;
        SDL_SetAudioStreamGain(stream, order.Volume);
        SDL_SetAudioStreamFrequencyRatio(stream, order.Pitch);
    }

    /// <summary>Ends the sound, but for the moment that it takes to fade.</summary>
    public void Silence()
    {
        var count = order.Clip.SampleCount;
        Span<short> rest = stackalloc short[(int)(order.Clip.Frequency * SecondsToSilence) * order.Clip.Channels];
        SDL_LockAudioStream(stream);
        var unheard = SDL_GetAudioStreamQueued(stream) / sizeof(short);
        SDL_ClearAudioStream(stream);
        for (var i = 0; i < Math.Min(rest.Length, unheard); i++)
        {
            // Before the start stands the end, of which a loop may still have some to play.
            var place = (next - unheard + i) % count;
            rest[i] = (short)(Read(place < 0 ? place + count : place, 1)[0] * (rest.Length - i) / rest.Length);
        }

        Put(rest);
        SDL_FlushAudioStream(stream);
        SDL_UnlockAudioStream(stream);
    }

    /// <summary>False once everything has been heard.</summary>
    public bool Feed()
    {
        var count = order.Clip.SampleCount;
        var missing = SamplesAhead - SDL_GetAudioStreamQueued(stream) / sizeof(short);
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
            Put(part);
            missing -= part.Length;
            next += part.Length;
        }

        return true;
    }

    /// <summary>Until its next sound it holds no clip, which may be minutes of music.</summary>
    public void Rest()
    {
        if (reader is not null)
            order.Clip.GiveBack(reader);
        (order, reader) = (default, null);
    }

    private ReadOnlySpan<short> Read(int from, int most)
        => reader is null ? order.Clip.Samples.AsSpan(from, most) : reader.Read(from, most);

    private void Put(ReadOnlySpan<short> part)
    {
        fixed (short* data = part)
            SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(short));
    }
}
