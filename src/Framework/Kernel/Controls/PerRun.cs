namespace Ferrox;

/// <summary>One object of a class for as long as the engine runs; a new run begins with a new one.</summary>
public static class PerRun<T> where T : class, new()
{
    private static Runtime? run;
    private static T? instance;

    public static T Instance
    {
        get
        {
            if (instance is null || run != Runtime.Current)
                (run, instance) = (Runtime.Current, new T());
            return instance;
        }
    }
}
