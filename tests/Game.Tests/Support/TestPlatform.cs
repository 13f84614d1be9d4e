namespace Pavik.Game.Tests;

/// <summary>A platform for tests. It gives the answers that the test has chosen, and remembers all calls.</summary>
public sealed class TestPlatform : INativeBridge
{
    /// <summary>The answers by the names of the methods. All other methods answer nothing, 0 or false.</summary>
    public Dictionary<string, object?> Answers { get; } = new() { ["isDebugVersion"] = true, ["getGameNetGroup"] = "A" };

    /// <summary>Each call as "method(argument, argument)".</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Called with the name of each method during the call, to imitate a platform that answers at once.</summary>
    public Action<string>? OnCall { get; set; }

    public T? CallStatic<T>(string className, string method, object?[] arguments)
    {
        Calls.Add($"{method}({string.Join(", ", arguments)})");
        OnCall?.Invoke(method);
        return Answers.GetValueOrDefault(method) is T answer ? answer : default;
    }
}
