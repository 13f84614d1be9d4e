namespace Proj_pavik;

/// <summary>One plain object a class, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => PerGame<T>.Instance;
}
