namespace Ferrox;

/// <summary>Reads the arguments of an event of the event bus.</summary>
public static class EventArguments
{
    /// <summary>
    /// Reads the argument with this index. A 1 can be read as true, and a number as the enum member with this value.
    /// A missing argument, or one of another type, is logged and read as the default of T.
    /// </summary>
    public static T? Read<T>(this object?[]? args, int place, string eventName)
    {
        var given = place < args?.Length ? args[place] : null;
        if (given is T fitting)
            return fitting;
        if (given is int number)
        {
            if (typeof(T) == typeof(bool))
                return (T)(object)(number == 1);
            if (typeof(T).IsEnum)
                return (T)Enum.ToObject(typeof(T), number);
        }

        var substitute = default(T)?.ToString() ?? "nothing";
        CLog.Error($"Argument {place} of the event \"{eventName}\" should be a {typeof(T).Name}, but is {given ?? "missing"}; "
            + $"the game uses {substitute} instead.");
        return default;
    }
}
