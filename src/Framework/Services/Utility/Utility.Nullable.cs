namespace Ferrox;

public static partial class Utility
{
    /// <summary>Tells values that can be missing from those that cannot.</summary>
    public static class Nullable
    {
        public static bool IsNullable<T>(T value) => false;

        public static bool IsNullable<T>(T? value) where T : struct => true;
    }
}
