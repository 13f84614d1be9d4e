namespace Ferrox;

/// <summary>Gives a class one instance for as long as the engine runs. If the engine is started again, there is a new one.</summary>
public static class PerRun<T> where T : class, new()
{
    private static Runtime? runtime;
    private static T? instance;

    public static T Instance
    {
        get
        {
            if (instance is null || runtime != Runtime.Current)
            {
                // The instance comes first: if its constructor throws, the next call must not return that of the last run.
                instance = new T();
                runtime = Runtime.Current;
            }

            return instance;
        }
    }
}
