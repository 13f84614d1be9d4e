namespace Ferrox;

public static partial class Utility
{
    /// <summary>Random numbers from the game's shared generator. The upper bound is never included.</summary>
    public static class Random
    {
        public static int GetRandom() => GetRandom(int.MaxValue);

        public static int GetRandom(int maxValue) => GetRandom(0, maxValue);

        public static int GetRandom(int minValue, int maxValue) => Randomness.Shared.Range(minValue, maxValue);

        public static double GetRandomDouble() => Randomness.Shared.NextBits() / (uint.MaxValue + 1.0);

        public static void GetRandomBytes(byte[] buffer) => Randomness.Shared.Fill(buffer);
    }
}
