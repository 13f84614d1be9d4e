namespace Ferrox;

/// <summary>One object of a class for as long as a game lasts: the next one begins with a new one, also within the same run.</summary>
public static class PerGame<T> where T : class, new()
{
    private static readonly int Place = GameLife.PlaceOf<T>();

    public static T Instance => GameLife.Get<T>(Place);
}
