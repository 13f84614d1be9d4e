namespace Pavik.ContentBuilder;

/// <summary>Measures how loud a sound is to the ear, which hears bass less and soft passages hardly beside loud ones.</summary>
internal static class Loudness
{
    private const int Window = Recording.Rate / 5;
    private const float BassLimit = 60;
    private const float PresenceStart = 1700;
    private const float Presence = 0.58f;

    // Ten decibels below the loudest moment.
    private const float LeastShare = 0.1f;

    /// <returns>Decibels below the loudest possible tone.</returns>
    public static float Measure(ReadOnlySpan<Vector2> samples)
    {
        var bass = new StateFilter(Passing.High, BassLimit);
        var presence = new StateFilter(Passing.High, PresenceStart);
        var energies = new double[samples.Length / Window + 1];
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = bass.Next(samples[i]);
            heard += presence.Next(heard) * Presence;
            energies[i / Window] += heard.LengthSquared() / Window;
        }

        var loudest = energies.Max();
        return (float)(10 * Math.Log10(energies.Where(energy => energy >= loudest * LeastShare).Average() + 1e-12));
    }
}
