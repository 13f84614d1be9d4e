namespace Proj_pavik;

/// <summary>The one loader of a configuration table.</summary>
public abstract class DicSingleton<T> where T : DicSingleton<T>, new()
{
    public static T Instance => PerRun<T>.Instance;
}
