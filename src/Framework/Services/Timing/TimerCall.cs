namespace Ferrox;

/// <summary>Calls back for a timer. A call that fails is logged and holds up no other timer.</summary>
internal static class TimerCall
{
    /// <param name="call">Static, so that calls of every frame leave nothing behind.</param>
    public static void Make<TCallback, TValue>(TCallback callback, TValue value, Action<TCallback, TValue> call) where TCallback : Delegate
    {
        try
        {
            call(callback, value);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.ClassOf(callback)}, which a timer calls");
        }
    }
}
