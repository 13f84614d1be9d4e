namespace Ferrox;

/// <summary>Raises framework events, whose arguments serve once.</summary>
internal static class EventTelling
{
    /// <summary>A listener that fails is logged, and nothing breaks off.</summary>
    public static void Tell<T>(this T args, EventHandler<T>? listeners, object sender) where T : FerroxEventArgs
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
