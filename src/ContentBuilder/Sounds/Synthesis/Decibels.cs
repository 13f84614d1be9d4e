namespace Pavik.ContentBuilder;

internal static class Decibels
{
    public static float ToFactor(float decibels) => MathF.Pow(10, decibels / 20);
}
