using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Text.RegularExpressions;

namespace CommonGameModule.Debugger;

/// <summary>Reads the call stack of a log line: one method a line, the innermost first.</summary>
internal static partial class CallStackReader
{
    // Beyond these methods the stack holds only the engine's calls into the game, which are the same for every line.
    private const int MaxStackFrames = 16;

    private static readonly ConcurrentDictionary<MethodBase, string> MethodNames = new();

    /// <summary>The names that the compiler generates for lambdas and for async methods.</summary>
    [GeneratedRegex(@"(?:\+<>c\w*)?\.<([^>]+)>\w+|\+<([^>]+)>d\w*\.MoveNext")]
    private static partial Regex GeneratedMethodPattern { get; }

    public static string Read()
    {
        var lines = new List<string>(MaxStackFrames);
        foreach (var frame in new StackTrace().GetFrames())
        {
            if (frame.GetMethod() is not { } method)
                continue;
            // The innermost methods, up to those of Log, only write the log line itself, so they are dropped.
            if (method.DeclaringType == typeof(Log))
                lines.Clear();
            else if (lines.Count < MaxStackFrames && method.DeclaringType?.Namespace?.StartsWith(nameof(System), StringComparison.Ordinal) != true)
                lines.Add(MethodNames.GetOrAdd(method, GetMethodName));
        }

        return string.Join('\n', lines);
    }

    private static string GetMethodName(MethodBase method) => GeneratedMethodPattern.Replace($"{method.DeclaringType}.{method.Name}", ".$1$2");
}
