namespace Proj_pavik;

/// <summary>Words that all bullets and weapons share.</summary>
public static class VlyUtil
{
    /// <summary>The clocks that bullets can follow.</summary>
    public enum TIME
    {
        DELTA_TIME = 0,
        UNSCALED_DELTA_TIME = 1,

        /// <summary>The same step each frame, by the rate of the display.</summary>
        FIXED_DELTA_TIME = 2,
    }
}
