using System.Runtime.Intrinsics;

namespace Pavik.ContentBuilder;

/// <summary>Adds reverb, the sound of a room. It consists of eight delays that feed each other, and become softer each time.</summary>
internal sealed class Room
{
    // The eight delays share one ring buffer. Its length must be a power of two, because Before masks the index.
    private const int RingLength = 4096;
    private const float Dullness = 0.3f;
    private const float Scattering = 0.6f;

    // Lengths without common divisors, so that no pitch stands out.
    private static readonly int[] Delays = [1693, 1999, 2273, 2617, 2917, 3253, 3581, 3907];
    private static readonly int[] ScatterDelays = [241, 379, 541, 787];

    private readonly float[] ring = new float[RingLength * Vector256<float>.Count];
    private readonly Vector2[][] scatter = [.. ScatterDelays.Select(static _ => new Vector2[RingLength])];
    private readonly Vector256<float> losses;
    private readonly float volume;
    private Vector256<float> dulled;
    private int time;

    /// <param name="seconds">The seconds until the reverb has a thousandth of its first volume.</param>
    public Room(float seconds, float volume)
    {
        this.volume = volume;
        losses = Vector256.Create([.. Delays.Select(delay => MathF.Pow(0.001f, delay / (seconds * Recording.Rate)))]);
    }

    public Vector2 Next(Vector2 input)
    {
        var entering = input;
        for (var i = 0; i < scatter.Length; i++)
        {
            var late = scatter[i][Before(ScatterDelays[i])];
            var kept = entering + late * Scattering;
            scatter[i][time] = kept;
            entering = late - kept * Scattering;
        }

        var heard = Vector256.Create(Late(0), Late(1), Late(2), Late(3), Late(4), Late(5), Late(6), Late(7)) * losses;
        dulled += (heard - dulled) * (1 - Dullness);
        var back = dulled - Vector256.Create(Vector256.Sum(dulled) * 2 / Vector256<float>.Count);
        var added = Vector256.Create(entering.X, entering.Y, entering.X, entering.Y, entering.X, entering.Y, entering.X, entering.Y);
        (back + added).CopyTo(ring, time * Vector256<float>.Count);
        time = (time + 1) % RingLength;
        return input + volume * new Vector2(dulled[0] + dulled[2] + dulled[4] + dulled[6], dulled[1] + dulled[3] + dulled[5] + dulled[7]);
    }

    private int Before(int delay) => (time - delay) & (RingLength - 1);

    private float Late(int line) => ring[Before(Delays[line]) * Vector256<float>.Count + line];
}
