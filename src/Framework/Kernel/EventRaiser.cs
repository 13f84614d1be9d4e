namespace Ferrox;

/// <summary>Raises the framework's C# events, and clears their arguments afterwards.</summary>
internal static class EventRaiser
{
    /// <summary>Calls the listeners. If one throws, this is logged, and the caller goes on.</summary>
    public static void Raise<T>(this T args, EventHandler<T>? listeners, object sender) where T : FerroxEventArgs
    {
        try
        {
            listeners?.Invoke(sender, args);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "a listener to " + typeof(T).Name);
        }
        finally
        {
            args.Clear();
        }
    }
}
