/*
 * Runs in the compiler: SourceTable hands GenerateOperation each entry of Operations.txt with its
 * section, and the entry becomes a virtual method in ISDK, a method in the facade and, unless it
 * is for mini-games only, a static method that calls Android. The other methods build text that is
 * nested: a call from GenerateRoutedCall or GenerateNativeCall, in a try block if the section is
 * guarded, goes into GenerateMethod.
 */
using Microsoft.CodeAnalysis;

namespace Pavik.Generator;

/// <summary>
/// Generates the methods with which the game calls the platform: those of the native side, those of an SDK that can replace it, and the public
/// ones that choose between the two.
/// </summary>
[Generator]
public sealed class PlatformCallGenerator : IIncrementalGenerator
{
    private const string Namespace = "VexaSDK";

    public void Initialize(IncrementalGeneratorInitializationContext context) => SourceTable.Register(context, "Operations.txt", GenerateOperation);

    /// <summary>
    /// The heading and the entry are both checked before the first AddMember. An entry that causes
    /// a FormatException thus adds no members, and SourceTable reports it and continues with the
    /// next.
    /// </summary>
    private static void GenerateOperation(TableLine line, CodeFiles files)
    {
        var section = line.Section.Split(' ');
        if (section.Length < 3)
            throw new FormatException("the heading of its section should name a facade, a native class and a log.");
        var (facade, native, log) = (section[0], section[1], section[2]);
        var operation = new PlatformOperation(line.Text);
        var route = section.Contains("guarded") ? WrapInTryCatch(operation, GenerateRoutedCall(operation, native)) : GenerateRoutedCall(operation, native);
        var emptyBody = operation.HasReturnValue ? "=> default;" : "{ }";
        files.AddMember(Namespace, "ISDK", "public abstract partial class ISDK", $"public virtual {operation.Signature} {emptyBody}");

        var facadeLine = operation.IsAlwaysLogged ? GetFacadeLogLine(operation) : null;
        files.AddMember(Namespace, facade, $"public sealed partial class {facade}", line.Summary + GenerateMethod("public", operation, route, facadeLine, log));

        // The facade method of such an operation doesn't name the native class, so it compiles
        // without a native method.
        if (operation.IsMiniGameOnly)
            return;
        var nativeLine = operation.IsNeverLogged ? null : GetNativeLogLine(operation);
        var nativeMethod = GenerateMethod("public static", operation, GenerateNativeCall(operation), nativeLine, log);
        files.AddMember(Namespace, native, $"internal static class {native}", nativeMethod);
    }

    /// <summary>
    /// The call must bring its own semicolon. The log line comes after it because it can read the
    /// local "answer", the name that PlatformOperation gives to the return value.
    /// </summary>
    private static string GenerateMethod(string modifiers, PlatformOperation operation, string call, string? logLine, string log) => $$"""
        {{modifiers}} {{operation.Signature}}
        {
        {{(operation.HasReturnValue ? "var answer = " : "")}}{{call}}
        {{(logLine is null ? "" : $"CLog.{log}Log($\"{logLine}\");")}}
        {{(operation.HasReturnValue ? "return answer;" : "")}}
        }

        """;

    private static string GenerateNativeCall(PlatformOperation operation)
    {
        // "void" can't be a type argument. Without a "via" mark, "void Share(int id)" becomes
        // AndroidClass.GameActHelper.Call<object>("share", [id]).
        var answer = operation.HasReturnValue ? operation.ReturnValue.Type : "object";
        return $"AndroidClass.{operation.NativeClass}.Call<{answer}>(\"{operation.NativeMethod}\", [{operation.Arguments}]);";
    }

    private static string GetNativeLogLine(PlatformOperation operation) => operation.HasReturnValue
        ? $"调用安卓{operation.NativeMethod}:: {operation.LoggedArguments} 返回值为：[{operation.ReturnValue.LogPlaceholder}]"
        : $"调用安卓{operation.NativeMethod}: {operation.LoggedArguments}";

    private static string GenerateRoutedCall(PlatformOperation operation, string native)
    {
        var call = $"{operation.Name}({operation.Arguments})";
        if (operation.HasReturnValue)
        {
            // With the native class N, "int GetLevel(int id)" gives "substitute.GetLevel(id) :
            // N.GetLevel(id)"; for mini-games only, the second branch is "default".
            var nativeAnswer = operation.IsMiniGameOnly ? "default" : $"{native}.{call}";
            return $"VexaSDKManager.SubstituteSDK is {{ }} substitute ? substitute.{call} : {nativeAnswer};";
        }

        if (operation.IsMiniGameOnly)
            return $"VexaSDKManager.SubstituteSDK?.{call};";
        return $$"""
            if (VexaSDKManager.SubstituteSDK is { } substitute)
                substitute.{{call}};
            else
                {{native}}.{{call}};
            """;
    }

    /// <summary>
    /// Double braces are filled in here, while {failure.Message} stays in the generated code. The
    /// exception goes no further, so a log line behind this block still runs.
    /// </summary>
    private static string WrapInTryCatch(PlatformOperation operation, string call) => $$"""
        try
        {
        {{call}}
        }
        catch (Exception failure)
        {
        CLog.Error($"'{{operation.NativeMethod}}' failed, and the game goes on: {failure.Message}");
        }
        """;

    /// <summary>
    /// A "password" has no placeholder: as an argument it is left out, and as a result it leaves
    /// empty brackets.
    /// </summary>
    private static string GetFacadeLogLine(PlatformOperation operation)
        => $"调用代理层{operation.NativeMethod}:{operation.LoggedArguments}{(operation.HasReturnValue ? $" 结果为:[{operation.ReturnValue.LogPlaceholder}]" : "")}";
}
