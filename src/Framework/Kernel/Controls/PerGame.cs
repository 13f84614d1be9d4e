namespace Ferrox;

/// <summary>Gives a class one instance for each game. The next game gets a new instance, even if the program keeps running.</summary>
public static class PerGame<T> where T : class, new()
{
    private static readonly int InstanceIndex = GameLifetime.RegisterType<T>();

    public static T Instance => GameLifetime.GetOrCreateInstance<T>(InstanceIndex);
}
