namespace Pavik.Engine;

/// <summary>Makes large arrays whose first use is as quick as any other: systems hand out memory only when it is written to, and slowly.</summary>
internal static class ReadyArray
{
    public static T[] Make<T>(int length) where T : struct
    {
        var array = new T[length];
        Array.Clear(array);
        return array;
    }
}
