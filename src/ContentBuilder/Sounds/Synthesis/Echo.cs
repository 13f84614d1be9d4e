namespace Pavik.ContentBuilder;

/// <summary>Adds an echo. Each repetition is softer and duller, and comes from the other side.</summary>
/// <param name="delay">The number of samples from one repetition to the next.</param>
/// <param name="feedback">The volume of each repetition, relative to the one before.</param>
internal sealed class Echo(int delay, float volume, float feedback)
{
    private const float Damping = 0.35f;

    private readonly Vector2[] delayLine = new Vector2[delay];
    private Vector2 dampedSample;
    private int position;

    public Vector2 ProcessSample(Vector2 input)
    {
        var heard = delayLine[position];
        dampedSample = Vector2.Lerp(heard, dampedSample, Damping);
        delayLine[position] = new Vector2(input.X + dampedSample.Y * feedback, dampedSample.X * feedback);
        position = (position + 1) % delayLine.Length;
        return input + heard * volume;
    }
}
