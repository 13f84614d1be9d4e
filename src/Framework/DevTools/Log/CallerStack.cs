using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Text.RegularExpressions;

namespace CommonGameModule.Debugger;

/// <summary>Tells who writes a line of the log, a method a line with the innermost first.</summary>
internal static partial class CallerStack
{
    // Behind these the engine calls the game, which is the same for all.
    private const int MostMethods = 16;

    private static readonly ConcurrentDictionary<MethodBase, string> Names = new();

    /// <summary>What the compiler has made of lambdas and of methods that wait.</summary>
    [GeneratedRegex(@"(?:\+<>c\w*)?\.<([^>]+)>\w+|\+<([^>]+)>d\w*\.MoveNext")]
    private static partial Regex HiddenMethod { get; }

    public static string Read()
    {
        var lines = new List<string>(MostMethods);
        foreach (var frame in new StackTrace().GetFrames())
        {
            if (frame.GetMethod() is not { } method)
                continue;
            // What lies above the log's own call only brings the line here.
            if (method.DeclaringType == typeof(Log))
                lines.Clear();
            else if (lines.Count < MostMethods && method.DeclaringType?.Namespace?.StartsWith(nameof(System), StringComparison.Ordinal) != true)
                lines.Add(Names.GetOrAdd(method, NameOf));
        }

        return string.Join('\n', lines);
    }

    private static string NameOf(MethodBase method) => HiddenMethod.Replace($"{method.DeclaringType}.{method.Name}", ".$1$2");
}
