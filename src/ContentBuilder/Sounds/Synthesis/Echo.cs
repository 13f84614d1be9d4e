namespace Pavik.ContentBuilder;

/// <summary>Adds an echo. Each repetition is softer and duller, and comes from the other side.</summary>
/// <param name="delay">The number of samples from one repetition to the next.</param>
/// <param name="feedback">The volume of each repetition, relative to the one before.</param>
internal sealed class Echo(int delay, float volume, float feedback)
{
    private const float Damping = 0.35f;

    private readonly Vector2[] line = new Vector2[delay];
    private Vector2 dampedSample;
    private int at;

    public Vector2 Next(Vector2 input)
    {
        var heard = line[at];
        dampedSample = Vector2.Lerp(heard, dampedSample, Damping);
        line[at] = new Vector2(input.X + dampedSample.Y * feedback, dampedSample.X * feedback);
        at = (at + 1) % line.Length;
        return input + heard * volume;
    }
}
