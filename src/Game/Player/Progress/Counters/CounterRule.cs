namespace Proj_pavik;

/// <summary>Tells how one counter changes with an event. {id}, {rare} and {grade} in its key stand for values of the <see cref="PlayEventDetails"/>.</summary>
internal sealed record CounterRule(string Key, Func<PlayEventDetails, int> Value, bool IsSet = false, Predicate<PlayEventDetails>? Condition = null)
{
    private readonly bool isPattern = Key.Contains('{');

    public void Apply(PlayEventDetails details)
    {
        if (Condition?.Invoke(details) == false)
            return;
        var key = isPattern ? Key.Replace("{id}", $"{details.Id}").Replace("{rare}", $"{details.Rare}").Replace("{grade}", $"{details.Grade}") : Key;
        if (IsSet)
            PlayDataManager.Instance.SetData(key, Value(details));
        else
            PlayDataManager.Instance.AddData(key, Value(details));
    }
}
