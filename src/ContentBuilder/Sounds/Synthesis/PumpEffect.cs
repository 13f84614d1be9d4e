namespace Pavik.ContentBuilder;

/// <summary>Calculates for each sample how much the other instruments become softer at the beats of the leading drum.</summary>
internal static class PumpEffect
{
    private const int RiseSampleCount = StereoBuffer.SampleRate / 200;

    /// <param name="fallSeconds">How long the other instruments take to reach their full volume again.</param>
    public static float[] CreateDuckingCurve(InstrumentPart leader, int length, double fallSeconds)
    {
        var depths = new float[length];
        var fall = (int)(fallSeconds * StereoBuffer.SampleRate);
        foreach (var beat in leader.Notes)
        {
            var start = (int)(beat.StartSeconds * StereoBuffer.SampleRate);
            for (var i = -RiseSampleCount; i < fall; i++)
            {
                ref var depth = ref depths[(start + i + length) % length];
                var left = i < 0 ? 1 + (float)i / RiseSampleCount : 1 - (float)i / fall;
                depth = MathF.Max(depth, left * left);
            }
        }

        return depths;
    }
}
