namespace Pavik.ContentBuilder;

/// <summary>How far others make way for the beats of a drum, for each sample of a piece.</summary>
internal static class Pump
{
    private const int RiseLength = Recording.Rate / 200;

    /// <param name="fallSeconds">How long they take to come back.</param>
    public static float[] Make(Part leader, int length, double fallSeconds)
    {
        var depths = new float[length];
        var fall = (int)(fallSeconds * Recording.Rate);
        foreach (var beat in leader.Notes)
        {
            var start = (int)(beat.Start * Recording.Rate);
            for (var i = -RiseLength; i < fall; i++)
            {
                ref var depth = ref depths[(start + i + length) % length];
                var left = i < 0 ? 1 + (float)i / RiseLength : 1 - (float)i / fall;
                depth = MathF.Max(depth, left * left);
            }
        }

        return depths;
    }
}
