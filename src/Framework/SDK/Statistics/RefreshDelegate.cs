namespace CommonGameModule.Statistics;

/// <summary>Called with the time when a schedule was last due, or with how long it is until the next time. Both are in milliseconds.</summary>
public delegate void RefreshDelegate(long value);
