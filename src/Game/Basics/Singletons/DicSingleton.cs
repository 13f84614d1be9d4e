namespace Proj_pavik;

/// <summary>The base class for loaders of configuration tables. Each loader class has a single instance.</summary>
public abstract class DicSingleton<T> where T : DicSingleton<T>, new()
{
    public static T Instance => PerRun<T>.Instance;
}
