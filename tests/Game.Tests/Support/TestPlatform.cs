namespace Pavik.Game.Tests;

/// <summary>The native side of a test: it answers what it was told to and remembers what it was asked.</summary>
public sealed class TestPlatform : INativeBridge
{
    /// <summary>By the method's name; nothing, 0 or false for all others.</summary>
    public Dictionary<string, object?> Answers { get; } = new() { ["isDebugVersion"] = true, ["getGameNetGroup"] = "A" };

    /// <summary>Each as "method(argument, argument)".</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Hears of each method while it is called, for a platform that answers at once.</summary>
    public Action<string>? Called { get; set; }

    public T? CallStatic<T>(string className, string method, object?[] arguments)
    {
        Calls.Add($"{method}({string.Join(", ", arguments)})");
        Called?.Invoke(method);
        return Answers.GetValueOrDefault(method) is T answer ? answer : default;
    }
}
