namespace Ferrox;

public static partial class Utility
{
    /// <summary>Tells whether a value's type is a nullable value type, such as int?.</summary>
    public static class Nullable
    {
        public static bool IsNullable<T>(T value) => false;

        public static bool IsNullable<T>(T? value) where T : struct => true;
    }
}
