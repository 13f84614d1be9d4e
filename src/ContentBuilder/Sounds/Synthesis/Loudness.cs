namespace Pavik.ContentBuilder;

/// <summary>Measures how loud a sound seems to people. Bass counts less, and passages that are much softer than the loudest one do not count.</summary>
internal static class Loudness
{
    private const int WindowSampleCount = StereoBuffer.SampleRate / 5;
    private const float BassCutoffFrequency = 60;
    private const float PresenceCutoffFrequency = 1700;
    private const float PresenceGain = 0.58f;

    // Moments with less than this share of the loudest moment's energy, ten decibels below it, do not count.
    private const float MinEnergyShare = 0.1f;

    /// <returns>The loudness in decibels: 0 for the loudest possible tone, and negative for softer sounds.</returns>
    public static float Measure(ReadOnlySpan<Vector2> samples)
    {
        var bass = new StateVariableFilter(FilterType.High, BassCutoffFrequency);
        var presence = new StateVariableFilter(FilterType.High, PresenceCutoffFrequency);
        var energies = new double[samples.Length / WindowSampleCount + 1];
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = bass.ProcessSample(samples[i]);
            heard += presence.ProcessSample(heard) * PresenceGain;
            energies[i / WindowSampleCount] += heard.LengthSquared() / WindowSampleCount;
        }

        var loudest = energies.Max();
        return (float)(10 * Math.Log10(energies.Where(energy => energy >= loudest * MinEnergyShare).Average() + 1e-12));
    }
}
