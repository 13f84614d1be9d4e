namespace CommonGameModule.Statistics;

/// <summary>As <see cref="RefreshDelegate"/>, with what was given when it was added.</summary>
public delegate void RefreshDelegateV2(long value, object[] args);
