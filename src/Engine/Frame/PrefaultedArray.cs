namespace Pavik.Engine;

/// <summary>
/// Makes large arrays whose first use is as fast as any other:
/// it writes to them once, because the system only provides memory when it is written to, which is slow.
/// </summary>
internal static class PrefaultedArray
{
    public static T[] Create<T>(int length) where T : struct
    {
        var array = new T[length];
        Array.Clear(array);
        return array;
    }
}
