/*
 * Builds a ToneSynthesizer for each tone of the instrument and sums their output in one array.
 */
namespace Pavik.ContentBuilder;

/// <summary>Calculates the samples of a single note.</summary>
internal static class NoteSynthesizer
{
    public static Vector2[] Synthesize(Instrument instrument, PlayedNote note)
    {
        var tones = instrument.Tones.ConvertAll(tone => new ToneSynthesizer(tone, instrument, note));
        // The tone that ends last sets the length; without tones, DefaultIfEmpty supplies 0 and
        // the result is empty.
        var samples = new Vector2[tones.Select(static tone => tone.EndIndex).DefaultIfEmpty().Max()];
        foreach (var tone in tones)
            tone.AddTo(samples);
        return samples;
    }
}
