/*
 * Computes one loudness value for a stereo mix. Each channel runs through two filters, and its
 * energy is added up in steps of a tenth of a second. Overlapping blocks are averaged from these
 * steps, and two gates then drop the quiet ones before the final average. Averages are taken over
 * energies, and decibels serve only for comparing and for the result.
 */
namespace Pavik.Gallery;

/// <summary>Measures a mix as broadcasters do (ITU-R BS.1770): high tones count more, very low ones less, and quiet passages not at all.</summary>
internal static class LoudnessMeter
{
    private const double LoudnessOffsetDecibels = -0.691;
    private const double AbsoluteGate = -70;
    private const double RelativeGate = -10;

    // The loudness is measured in blocks of 0.4 s, one every 0.1 s.
    private const int SamplesPerStep = SoundMix.SampleRate / 10;
    private const int StepsPerBlock = 4;

    /// <returns>The loudness in LUFS, the unit that broadcasters use.</returns>
    public static double MeasureLoudness(ReadOnlySpan<Vector2> samples)
    {
        // Samples after the last whole step are ignored.
        var steps = new double[samples.Length / SamplesPerStep];
        for (var channel = 0; channel < 2; channel++)
        {
            // Filters remember earlier samples, so each channel needs new ones.
            var (shelf, bass) = (Biquad.HighShelf(1681.97, 4, 0.7072), Biquad.HighPass(38.14, 0.5003));
            for (var i = 0; i < steps.Length * SamplesPerStep; i++)
            {
                var heard = bass.Filter(shelf.Filter(samples[i][channel]));
                // Adds the mean square of both channels into the same step.
                steps[i / SamplesPerStep] += heard * heard / SamplesPerStep;
            }
        }

        // Ten steps give seven blocks, starting at 0 to 6. Fewer than four steps give none, and
        // the result is negative infinity.
        var starts = Enumerable.Range(0, Math.Max(0, steps.Length - StepsPerBlock + 1));
        var blocks = starts.Select(start => steps.AsSpan(start, StepsPerBlock).ToArray().Average()).ToList();
        // Silence has energy 0 and thus a loudness of negative infinity, so it is dropped here.
        blocks.RemoveAll(static energy => ToLoudness(energy) < AbsoluteGate);
        if (blocks.Count == 0)
            return double.NegativeInfinity;
        // The second gate lies 10 below the loudness of the remaining blocks. The loudest block is
        // never below their average, so at least one passes.
        var least = ToLoudness(blocks.Average()) + RelativeGate;
        return ToLoudness(blocks.Where(energy => ToLoudness(energy) >= least).Average());
    }

    private static double ToLoudness(double energy) => LoudnessOffsetDecibels + 10 * Math.Log10(energy);

    private sealed class Biquad(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        private double firstState;
        private double secondState;

        public static Biquad HighShelf(double frequency, double decibels, double quality)
        {
            var (sin, cos) = Math.SinCos(2 * Math.PI * frequency / SoundMix.SampleRate);
            // Dividing by 40 gives the square root of the amplitude factor: 4 dB become about
            // 1.26, whose square, 1.58, is the boost of high tones.
            var gain = Math.Pow(10, decibels / 40);
            var slope = Math.Sqrt(gain) * sin / quality;
            return new Biquad(
                gain * (gain + 1 + (gain - 1) * cos + slope), -2 * gain * (gain - 1 + (gain + 1) * cos), gain * (gain + 1 + (gain - 1) * cos - slope),
                gain + 1 - (gain - 1) * cos + slope, 2 * (gain - 1 - (gain + 1) * cos), gain + 1 - (gain - 1) * cos - slope);
        }

        public static Biquad HighPass(double frequency, double quality)
        {
            var (sin, cos) = Math.SinCos(2 * Math.PI * frequency / SoundMix.SampleRate);
            var width = sin / (2 * quality);
            return new Biquad((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + width, -2 * cos, 1 - width);
        }

        public double Filter(double sample)
        {
            // Only the result is divided by a0; the states keep undivided values. The first state
            // must be updated before the second, since it needs the second's value from the
            // previous sample.
            var result = (b0 * sample + firstState) / a0;
            firstState = b1 * sample - a1 * result + secondState;
            secondState = b2 * sample - a2 * result;
            return result;
        }
    }
}
