namespace Pavik.ContentBuilder;

/// <summary>Generates one wave. The edges of saw and pulse waves are rounded, because sharp edges would add wrong tones to high notes (aliasing).</summary>
internal struct Oscillator(Waveform wave, double phase, SeededRandom random)
{
    private double phase = phase;
    private double modulatorPhase = phase;

    /// <param name="step">How far the wave advances with each sample, in periods.</param>
    public float NextSample(double step, double width, double bend, double bendRatio)
    {
        if (wave == Waveform.Noise)
            return random.Range(-1f, 1f);
        var at = phase;
        if (bend != 0)
        {
            at = Wrap(at + bend * Math.Sin(Math.Tau * modulatorPhase));
            modulatorPhase = Wrap(modulatorPhase + step * bendRatio);
        }

        phase = Wrap(phase + step);
        return (float)(wave switch
        {
            Waveform.Sine => Math.Sin(Math.Tau * at),
            Waveform.Triangle => 1 - 4 * Math.Abs(Wrap(at + 0.25) - 0.5),
            Waveform.Saw => GetSawValue(at, step),
            _ => GetSawValue(at, step) - GetSawValue(Wrap(at - width), step),
        });
    }

    private static double Wrap(double turns) => turns - Math.Floor(turns);

    private static double GetSawValue(double at, double step)
    {
        var value = 1 - 2 * at;
        if (at < step)
            return value - Squared(1 - at / step);
        return at > 1 - step ? value + Squared(1 - (1 - at) / step) : value;
    }

    private static double Squared(double value) => value * value;
}
