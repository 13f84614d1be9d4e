namespace Ferrox;

/// <summary>Reads what an event of the bus carries.</summary>
public static class EventArguments
{
    /// <summary>The argument at that place, where 1 also stands for true, and a number for what it counts as. One that does not fit is named in the log and read as the type's default.</summary>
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

        CLog.Error($"The event \"{eventName}\" carries {given ?? "nothing"} at place {place}, not a {typeof(T).Name}; it is read as {default(T)?.ToString() ?? "nothing"}.");
        return default;
    }
}
