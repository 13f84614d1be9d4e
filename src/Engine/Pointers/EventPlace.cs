namespace Pavik.Engine;

/// <summary>Names a listener for the log.</summary>
internal static class EventPlace
{
    public static string Of(Delegate listener) => $"{listener.Method.DeclaringType?.Name}.{listener.Method.Name}, called by an event";
}
