namespace Pavik.Gallery;

/// <summary>One sound of a mix, from the order to play it until its end.</summary>
internal sealed class MixedVoice(SoundCommand first)
{
    // A stopped sound fades out as fast as on a sound device.
    private const int FadeOutSampleCount = SoundMix.SampleRate / 100;

    private double clipPosition = first.PlaybackTime * first.Clip.SampleRate;
    private int? remainingFadeSamples;

    public SoundCommand Command { get; private set; } = first;

    public bool IsOver { get; private set; }

    public void Apply(SoundCommand next)
    {
        if (next.Kind == SoundCommandKind.Stop)
            remainingFadeSamples = FadeOutSampleCount;
        else
            Command = next;
    }

    /// <returns>The highest sample that it added.</returns>
    public float MixInto(Span<Vector2> mix)
    {
        var clip = Command.Clip;
        var length = clip.Samples.Length / clip.ChannelCount;
        var peak = 0f;
        for (var i = 0; i < mix.Length && !IsOver; i++)
        {
            var start = (int)clipPosition * clip.ChannelCount;
            var sample = new Vector2(clip.Samples[start], clip.Samples[start + clip.ChannelCount - 1]) * (Command.Volume / short.MaxValue);
            if (remainingFadeSamples is { } left)
                sample *= left / (float)FadeOutSampleCount;
            mix[i] += sample;
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y)));

            clipPosition += (double)Command.Pitch * clip.SampleRate / SoundMix.SampleRate;
            if (Command.Loops)
                clipPosition %= length;
            remainingFadeSamples--;
            IsOver = clipPosition >= length || remainingFadeSamples == 0;
        }

        return peak;
    }
}
