/*
 * Builds log text from a prefix, the runtime type's name and the value.
 */
namespace Ferrox.Net;

/// <summary>Describes objects for the log.</summary>
public static class Dumper
{
    public static string GetProtocalName(object data, string prefix) => $"{prefix}【{data.GetType().Name}】";

    /// <summary>
    /// Null is handled first because GetType would throw; 5 with prefix "a" gives "a【Int32】5".
    /// </summary>
    public static string DumpAsString(object? data, string prefix) => data is null ? prefix + "null," : GetProtocalName(data, prefix) + data;

    public static void Dump(object? data, string prefix) => CLog.Log(DumpAsString(data, prefix));
}
