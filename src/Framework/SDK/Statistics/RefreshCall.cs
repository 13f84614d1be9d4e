namespace CommonGameModule.Statistics;

/// <summary>Somebody who waits for a schedule.</summary>
internal readonly record struct RefreshCall(Delegate Callback, object[]? Args = null)
{
    public void Invoke(long value)
    {
        if (Callback is RefreshDelegate plain)
            plain(value);
        else
            ((RefreshDelegateV2)Callback)(value, Args ?? []);
    }
}
