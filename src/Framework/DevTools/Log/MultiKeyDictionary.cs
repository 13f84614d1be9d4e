namespace CommonGameModule.Debugger;

/// <summary>Values by two keys, the first of which also gives all that it has.</summary>
public sealed class MultiKeyDictionary<T1, T2, T3> : Dictionary<T1, Dictionary<T2, T3>>
    where T1 : notnull
    where T2 : notnull
{
    /// <summary>What the key has; one that is new begins with nothing.</summary>
    public new Dictionary<T2, T3> this[T1 key]
    {
        get
        {
            if (!TryGetValue(key, out var inner))
                Add(key, inner = []);
            return inner;
        }
    }

    public bool ContainsKey(T1 key, T2 second) => TryGetValue(key, out var inner) && inner.ContainsKey(second);
}
