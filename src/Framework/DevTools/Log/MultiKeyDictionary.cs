namespace CommonGameModule.Debugger;

/// <summary>A dictionary with two keys for each value. The first key alone gives all values below it.</summary>
public sealed class MultiKeyDictionary<T1, T2, T3> : Dictionary<T1, Dictionary<T2, T3>>
    where T1 : notnull
    where T2 : notnull
{
    /// <summary>All values below the first key. A new key gets an empty dictionary.</summary>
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
