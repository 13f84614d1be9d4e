using System.Reflection;

namespace Pavik.Game.Tests;

/// <summary>Lists everything that the game is registered to call: listeners to events, and callbacks of every frame.</summary>
internal static class RegisteredCallbacks
{
    /// <summary>Each callback, with how often it is registered.</summary>
    public static IEnumerable<string> DescribeAll()
    {
        var heard = ReadField<Dictionary<string, MsgDispatcher.EventHandler>>(MsgDispatcher.Instance, "handlers")
            .SelectMany(static entry => entry.Value.GetInvocationList(), static (entry, handler) => $"{NameOf(handler)} hears {entry.Key}");
        var stepped = ReadField<Dictionary<UpdateHandle, int>>(UpdateManager.Instance, "registrationCounts")
            .SelectMany(static entry => Enumerable.Repeat($"{NameOf(entry.Key)} is called every frame", entry.Value));
        return heard.Concat(stepped).CountBy(static line => line).Select(static line => $"{line.Key}, {line.Value} times");
    }

    /// <summary>How many listeners the buttons and tabs of a window have.</summary>
    public static int CountWindowListeners(SceneObject window)
        => window.GetComponentsInChildren<Button>(includeInactive: true).Sum(static button => GetListenerCount(button.Clicked))
            + window.GetComponentsInChildren<Toggle>(includeInactive: true).Sum(static tab => GetListenerCount(tab.Changed));

    private static int GetListenerCount<T>(EngineEventBase<T> told) where T : Delegate
        => ((T[])typeof(EngineEventBase<T>).GetField("listeners", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(told)!).Length;

    private static string NameOf(Delegate callback) => $"{callback.Method.DeclaringType!.FullName}.{callback.Method.Name}";

    private static T ReadField<T>(object owner, string field)
        => (T)owner.GetType().GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(owner)!;
}
