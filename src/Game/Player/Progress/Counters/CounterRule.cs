namespace Proj_pavik;

/// <summary>Tells how one counter changes with an event. {id}, {rare} and {grade} in its key stand for values of the <see cref="PlayEventDetails"/>.</summary>
internal sealed record CounterRule(string Key, Func<PlayEventDetails, int> GetValue, bool ReplacesValue = false, Predicate<PlayEventDetails>? Condition = null)
{
    private readonly bool hasKeyPlaceholders = Key.Contains('{');

    public void Apply(PlayEventDetails details)
    {
        if (Condition?.Invoke(details) == false)
            return;
        var key = hasKeyPlaceholders
            ? Key.Replace("{id}", $"{details.Id}").Replace("{rare}", $"{details.Rarity}").Replace("{grade}", $"{details.LevelOrStar}")
            : Key;
        if (ReplacesValue)
            PlayDataManager.Instance.SetData(key, GetValue(details));
        else
            PlayDataManager.Instance.AddData(key, GetValue(details));
    }
}
