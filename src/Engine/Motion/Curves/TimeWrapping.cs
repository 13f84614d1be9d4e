namespace Pavik.Engine;

/// <summary>Converts the time since the start into a time within the clip or curve, which may end, repeat or run back and forth.</summary>
internal static class TimeWrapping
{
    public static float WrapTime(this WrapMode mode, float time, float length)
    {
        if (time >= 0 && time < length)
            return time;
        return mode switch
        {
            _ when length <= 0 => 0,
            WrapMode.Loop => Repeat(time, length),
            WrapMode.PingPong => length - MathF.Abs(Repeat(time, length * 2) - length),
            _ => Math.Clamp(time, 0, length),
        };
    }

    private static float Repeat(float time, float length) => Math.Clamp(time - MathF.Floor(time / length) * length, 0, length);
}
