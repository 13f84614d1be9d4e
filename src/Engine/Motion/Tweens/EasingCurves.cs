/*
 * Maps the share of time that has passed to the share of the way covered. Apply picks an in form
 * by the easing's number and mirrors it for the out and in-out forms.
 */
namespace Pavik.Engine;

/// <summary>The course of each easing, from 0 to 1; the out and in-out forms are made from the in form.</summary>
public static class EasingCurves
{
    private const float BackOvershoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;

    /// <summary>
    /// Must keep the order of the kinds in Easing, because Apply finds them by number.
    /// </summary>
    private static readonly Func<float, float>[] EaseInFunctions =
    [
        static t => 1 - MathF.Cos(t * MathF.PI / 2),
        static t => t * t,
        static t => t * t * t,
        static t => t * t * t * t,
        static t => t * t * t * t * t,
        static t => MathF.Pow(2, 10 * (t - 1)),
        static t => 1 - MathF.Sqrt(1 - t * t),
        static t => t * t * ((BackOvershoot + 1) * t - BackOvershoot),
        static t => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - ElasticPeriod / 4) * MathF.Tau / ElasticPeriod),
        static t => 1 - Bounce(1 - t),
    ];

    public static float Apply(this Easing easing, float share)
    {
        // Sets both ends exactly, since the exponential curve would give 2^-10 at 0.
        if (share <= 0 || share >= 1 || easing == Easing.Linear)
            return Math.Clamp(share, 0, 1);
        // QuadOut is 5, so form is 4: 4 / 3 picks the square and 4 % 3 the out form.
        var form = (int)easing - 1;
        var ease = EaseInFunctions[form / 3];
        return (form % 3) switch
        {
            0 => ease(share),
            1 => 1 - ease(1 - share),
            _ => share < 0.5f ? ease(share * 2) / 2 : 1 - ease(2 - share * 2) / 2,
        };
    }

    private static float Bounce(float t)
    {
        // Four arcs, each a part of the same parabola.
        const float Steepness = 7.5625f;
        const float Width = 2.75f;
        // The lowest point of each arc; neighbouring arcs meet at height 1.
        var (middle, height) = t switch
        {
            < 1 / Width => (0f, 0f),
            < 2 / Width => (1.5f / Width, 0.75f),
            < 2.5f / Width => (2.25f / Width, 0.9375f),
            _ => (2.625f / Width, 0.984375f),
        };
        return Steepness * (t - middle) * (t - middle) + height;
    }
}
