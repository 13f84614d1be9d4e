using System.Runtime.Intrinsics;

namespace Pavik.ContentBuilder;

/// <summary>Adds reverb, the sound of a room. It consists of eight delays that feed each other, and become softer each time.</summary>
internal sealed class Reverb
{
    // The eight delays share one ring buffer. Its length must be a power of two, because GetDelayedIndex masks the index.
    private const int RingBufferLength = 4096;
    private const float Damping = 0.3f;
    private const float AllPassGain = 0.6f;

    // Lengths without common divisors, so that no pitch stands out.
    private static readonly int[] Delays = [1693, 1999, 2273, 2617, 2917, 3253, 3581, 3907];
    private static readonly int[] AllPassDelays = [241, 379, 541, 787];

    private readonly float[] ringBuffer = new float[RingBufferLength * Vector256<float>.Count];
    private readonly Vector2[][] allPassBuffers = [.. AllPassDelays.Select(static _ => new Vector2[RingBufferLength])];
    private readonly Vector256<float> delayGains;
    private readonly float volume;
    private Vector256<float> dampedSamples;
    private int position;

    /// <param name="seconds">The seconds until the reverb has a thousandth of its first volume.</param>
    public Reverb(float seconds, float volume)
    {
        this.volume = volume;
        delayGains = Vector256.Create([.. Delays.Select(delay => MathF.Pow(0.001f, delay / (seconds * StereoBuffer.SampleRate)))]);
    }

    public Vector2 ProcessSample(Vector2 input)
    {
        var entering = input;
        for (var i = 0; i < allPassBuffers.Length; i++)
        {
            var late = allPassBuffers[i][GetDelayedIndex(AllPassDelays[i])];
            var kept = entering + late * AllPassGain;
            allPassBuffers[i][position] = kept;
            entering = late - kept * AllPassGain;
        }

        var delayed = Vector256.Create(
            ReadDelayed(0), ReadDelayed(1), ReadDelayed(2), ReadDelayed(3), ReadDelayed(4), ReadDelayed(5), ReadDelayed(6), ReadDelayed(7));
        var heard = delayed * delayGains;
        dampedSamples += (heard - dampedSamples) * (1 - Damping);
        var back = dampedSamples - Vector256.Create(Vector256.Sum(dampedSamples) * 2 / Vector256<float>.Count);
        var added = Vector256.Create(entering.X, entering.Y, entering.X, entering.Y, entering.X, entering.Y, entering.X, entering.Y);
        (back + added).CopyTo(ringBuffer, position * Vector256<float>.Count);
        position = (position + 1) % RingBufferLength;
        return input + volume * new Vector2(
            dampedSamples[0] + dampedSamples[2] + dampedSamples[4] + dampedSamples[6],
            dampedSamples[1] + dampedSamples[3] + dampedSamples[5] + dampedSamples[7]);
    }

    private int GetDelayedIndex(int delay) => (position - delay) & (RingBufferLength - 1);

    private float ReadDelayed(int line) => ringBuffer[GetDelayedIndex(Delays[line]) * Vector256<float>.Count + line];
}
