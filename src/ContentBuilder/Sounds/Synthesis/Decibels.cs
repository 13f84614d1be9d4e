/*
 * Converts decibels to an amplitude factor: 0 gives 1, and -20 gives 0.1.
 */
namespace Pavik.ContentBuilder;

internal static class Decibels
{
    public static float ToLinearGain(float decibels) => MathF.Pow(10, decibels / 20);
}
