namespace Pavik.ContentBuilder;

/// <summary>Repeats what it hears, each time softer, duller and from the other side.</summary>
/// <param name="delay">Samples between repetitions.</param>
/// <param name="feedback">The volume of each repetition against the one before.</param>
internal sealed class Echo(int delay, float volume, float feedback)
{
    private const float Dullness = 0.35f;

    private readonly Vector2[] line = new Vector2[delay];
    private Vector2 dulled;
    private int at;

    public Vector2 Next(Vector2 input)
    {
        var heard = line[at];
        dulled = Vector2.Lerp(heard, dulled, Dullness);
        line[at] = new Vector2(input.X + dulled.Y * feedback, dulled.X * feedback);
        at = (at + 1) % line.Length;
        return input + heard * volume;
    }
}
