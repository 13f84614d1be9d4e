namespace Pavik.ContentBuilder;

/// <summary>A filter whose cutoff frequency can be changed at any time without making noise.</summary>
internal sealed class StateFilter
{
    private readonly Passing passes;
    private float bend;
    private float damping;
    private float share;
    private Vector2 first;
    private Vector2 second;

    /// <param name="cutoff">The cutoff frequency in hertz.</param>
    public StateFilter(Passing passes, float cutoff = 1000)
    {
        this.passes = passes;
        Tune(cutoff, resonance: 0.3f);
    }

    /// <param name="resonance">How much the frequencies near the cutoff are raised, from 0 to 1.</param>
    public void Tune(float cutoff, float resonance)
    {
        bend = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 10, Recording.Rate * 0.45f) / Recording.Rate);
        damping = 2 - 1.95f * resonance;
        share = 1 / (1 + bend * (bend + damping));
    }

    public Vector2 Next(Vector2 input)
    {
        if (passes == Passing.All)
            return input;
        var band = share * (first + bend * (input - second));
        var low = second + bend * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return passes switch
        {
            Passing.Low => low,
            Passing.High => input - damping * band - low,
            _ => damping * band,
        };
    }
}
