namespace CommonGameModule.Statistics;

/// <summary>Called like <see cref="RefreshDelegate"/>, but also gets the arguments that were given when the callback was added.</summary>
public delegate void RefreshDelegateV2(long value, object[] args);
