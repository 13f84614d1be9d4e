namespace Ferrox;

/// <summary>Calls the callbacks of timers. A callback that throws is logged and does not stop the other timers.</summary>
internal static class TimerCall
{
    /// <param name="call">Should be a static lambda, so that calls in each frame do not allocate memory.</param>
    public static void InvokeSafely<TCallback, TValue>(TCallback callback, TValue value, Action<TCallback, TValue> call) where TCallback : Delegate
    {
        try
        {
            call(callback, value);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.GetClassName(callback)}, which a timer calls");
        }
    }
}
