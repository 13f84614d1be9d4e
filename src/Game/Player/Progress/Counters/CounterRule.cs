namespace Proj_pavik;

/// <summary>Tells how one counter changes with an event. In the counter's key, {id}, {rare} and {grade} are replaced by the values of the <see cref="PlayFact"/>.</summary>
internal sealed record CounterRule(string Key, Func<PlayFact, int> Value, bool IsSet = false, Predicate<PlayFact>? Condition = null)
{
    private readonly bool isPattern = Key.Contains('{');

    public void Apply(PlayFact fact)
    {
        if (Condition?.Invoke(fact) == false)
            return;
        var key = isPattern ? Key.Replace("{id}", $"{fact.Id}").Replace("{rare}", $"{fact.Rare}").Replace("{grade}", $"{fact.Grade}") : Key;
        if (IsSet)
            PlayDataManager.Instance.SetData(key, Value(fact));
        else
            PlayDataManager.Instance.AddData(key, Value(fact));
    }
}
