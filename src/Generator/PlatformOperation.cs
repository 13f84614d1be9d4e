using System.Text.RegularExpressions;

namespace Pavik.Generator;

/// <summary>One function of the platform, read from a line of Operations.txt.</summary>
internal sealed class PlatformOperation
{
    private const string DefaultNativeClass = "GameActHelper";

    private static readonly Regex LinePattern = new(@"^(\S+) (\w+)\((.*)\)((?: mini-games| silent| told| via (\w+)(?:\.(\w+))?)*)$");

    public PlatformOperation(string line)
    {
        if (LinePattern.Match(line) is not { Success: true } match)
            throw new FormatException("it should look like 'string GetName(int id) via NativeClass.method silent'.");
        ReturnValue = new TypedName(match.Groups[1].Value, "answer");
        Name = match.Groups[2].Value;
        Parameters = [.. match.Groups[3].Value.Split([", "], StringSplitOptions.RemoveEmptyEntries).Select(TypedName.Parse)];
        var marks = match.Groups[4].Value.Split(' ');
        IsMiniGameOnly = marks.Contains("mini-games");
        IsNeverLogged = marks.Contains("silent");
        IsAlwaysLogged = marks.Contains("told");
        NativeClass = match.Groups[5] is { Success: true } named ? named.Value : DefaultNativeClass;
        NativeMethod = match.Groups[6] is { Success: true } method ? method.Value : char.ToLowerInvariant(Name[0]) + Name.Substring(1);
    }

    public TypedName ReturnValue { get; }

    public string Name { get; }

    public TypedName[] Parameters { get; }

    /// <summary>Whether only mini-games have this function, and the native side does not.</summary>
    public bool IsMiniGameOnly { get; }

    /// <summary>Whether the native call is not logged.</summary>
    public bool IsNeverLogged { get; }

    /// <summary>Whether the call is always logged, even if another SDK answers in place of the native side.</summary>
    public bool IsAlwaysLogged { get; }

    public string NativeClass { get; }

    public string NativeMethod { get; }

    public bool HasReturnValue => ReturnValue.Type != "void";

    /// <summary>The signature of the method, such as "string? GetName(int id)".</summary>
    public string Signature
    {
        get
        {
            var answer = ReturnValue.Type == "string" ? "string?" : ReturnValue.Type;
            var parameters = Parameters.Select(static parameter => $"{parameter.Type} {parameter.Name}");
            return $"{answer} {Name}({string.Join(", ", parameters)})";
        }
    }

    public string Arguments => string.Join(", ", Parameters.Select(static parameter => parameter.Name));

    /// <summary>The arguments for a log line, each as "name[value]".</summary>
    public string LoggedArguments
        => string.Concat(Parameters.Select(static parameter => parameter.LogPlaceholder is { } value ? $"{parameter.Name}[{value}]" : ""));
}
