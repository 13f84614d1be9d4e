namespace Pavik.Gallery;

/// <summary>One sound of a mix, from the order to play it until its end.</summary>
internal sealed class MixedVoice(SoundOrder first)
{
    // A stopped sound fades out as fast as on a sound device.
    private const int FadeLength = SoundMix.Rate / 100;

    private double position = first.Position * first.Clip.Frequency;
    private int? fadeLeft;

    public SoundOrder Order { get; private set; } = first;

    public bool IsOver { get; private set; }

    public void Follow(SoundOrder next)
    {
        if (next.Kind == SoundOrderKind.Stop)
            fadeLeft = FadeLength;
        else
            Order = next;
    }

    /// <returns>The highest sample that it added.</returns>
    public float AddTo(Span<Vector2> mix)
    {
        var clip = Order.Clip;
        var length = clip.Samples.Length / clip.Channels;
        var peak = 0f;
        for (var i = 0; i < mix.Length && !IsOver; i++)
        {
            var start = (int)position * clip.Channels;
            var sample = new Vector2(clip.Samples[start], clip.Samples[start + clip.Channels - 1]) * (Order.Volume / short.MaxValue);
            if (fadeLeft is { } left)
                sample *= left / (float)FadeLength;
            mix[i] += sample;
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y)));

            position += (double)Order.Pitch * clip.Frequency / SoundMix.Rate;
            if (Order.Loops)
                position %= length;
            fadeLeft--;
            IsOver = position >= length || fadeLeft == 0;
        }

        return peak;
    }
}
