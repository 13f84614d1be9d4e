namespace Proj_pavik;

/// <summary>The base class for classes with a single instance, which is created when it is first used.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => PerGame<T>.Instance;
}
