/*
 * Turns each entry of Operations.txt into C# text while the game is compiled. Write splits the
 * section heading, reads the entry as an Operation and adds the members: a virtual method in ISDK,
 * a facade method whose body comes from Route, and a native method whose body comes from
 * NativeCall. Method puts either body into the same frame of signature, call, log line and return.
 */
using Microsoft.CodeAnalysis;

namespace Pavik.Generator;

/// <summary>Generates the methods with which the game calls the platform: those of the native side, those of an SDK that can replace it, and the public ones that choose between the two.</summary>
[Generator]
public sealed class PlatformGenerator : IIncrementalGenerator
{
    private const string Space = "VexaSDK";

    public void Initialize(IncrementalGeneratorInitializationContext context) => SourceTable.Register(context, "Operations.txt", Write);

    private static void Write(TableLine line, CodeFiles files)
    {
        // A heading such as "[Facade Native Log guarded]" arrives without its brackets. The first
        // three words are read by position, and "guarded" is optional.
        var section = line.Section.Split(' ');
        if (section.Length < 3)
            throw new FormatException("the heading of its section should name a facade, a native class and a log.");
        var (facade, native, log) = (section[0], section[1], section[2]);
        var operation = new Operation(line.Text);
        var route = section.Contains("guarded") ? Guard(operation, Route(operation, native)) : Route(operation, native);
        var emptyBody = operation.HasAnswer ? "=> default;" : "{ }";
        // The body returns the default value or does nothing, so a class derived from ISDK needs
        // to override only the operations that it supports.
        files.Add(Space, "ISDK", "public abstract partial class ISDK", $"public virtual {operation.Signature} {emptyBody}");

        var facadeLine = operation.IsTold ? FacadeLine(operation) : null;
        files.Add(Space, facade, $"public sealed partial class {facade}", line.Summary + Method("public", operation, route, facadeLine, log));

        if (operation.IsForMiniGames)
            return;
        // A null line leaves out the log call, but the native method is still generated, because
        // the facade calls it.
        var nativeLine = operation.IsSilent ? null : NativeLine(operation);
        files.Add(Space, native, $"internal static class {native}", Method("public static", operation, NativeCall(operation), nativeLine, log));
    }

    /// <summary>
    /// The log line becomes an interpolated string in the generated code, so its placeholders are
    /// evaluated when the game runs, after the call.
    /// </summary>
    private static string Method(string modifiers, Operation operation, string call, string? logLine, string log) => $$"""
        {{modifiers}} {{operation.Signature}}
        {
        {{(operation.HasAnswer ? "var answer = " : "")}}{{call}}
        {{(logLine is null ? "" : $"CLog.{log}Log($\"{logLine}\");")}}
        {{(operation.HasAnswer ? "return answer;" : "")}}
        }

        """;

    private static string NativeCall(Operation operation)
    {
        var answer = operation.HasAnswer ? operation.Answer.Type : "object";
        return $"AndroidClass.{operation.NativeClass}.Call<{answer}>(\"{operation.Method}\", [{operation.Arguments}]);";
    }

    private static string NativeLine(Operation operation) => operation.HasAnswer
        ? $"调用安卓{operation.Method}:: {operation.LoggedArguments} 返回值为：[{operation.Answer.Logged}]"
        : $"调用安卓{operation.Method}: {operation.LoggedArguments}";

    /// <summary>
    /// The deputy is looked up at each call, not once at the start, so a change of
    /// VexaSDKManager.Deputy takes effect with the next call.
    /// </summary>
    private static string Route(Operation operation, string native)
    {
        var call = $"{operation.Name}({operation.Arguments})";
        if (operation.HasAnswer)
        {
            var nativeAnswer = operation.IsForMiniGames ? "default" : $"{native}.{call}";
            return $"VexaSDKManager.Deputy is {{ }} deputy ? deputy.{call} : {nativeAnswer};";
        }

        // There is no native method to fall back on, so without a deputy the generated call does
        // nothing.
        if (operation.IsForMiniGames)
            return $"VexaSDKManager.Deputy?.{call};";
        // Calls without an answer can't be the branches of a conditional expression, so this case
        // needs an if statement.
        return $$"""
            if (VexaSDKManager.Deputy is { } deputy)
                deputy.{{call}};
            else
                {{native}}.{{call}};
            """;
    }

    private static string Guard(Operation operation, string call) => $$"""
        try
        {
        {{call}}
        }
        catch (Exception failure)
        {
        CLog.Error($"'{{operation.Method}}' failed, and the game goes on: {failure.Message}");
        }
        """;

    private static string FacadeLine(Operation operation)
        => $"调用代理层{operation.Method}:{operation.LoggedArguments}{(operation.HasAnswer ? $" 结果为:[{operation.Answer.Logged}]" : "")}";
}
