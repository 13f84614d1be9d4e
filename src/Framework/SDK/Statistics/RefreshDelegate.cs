namespace CommonGameModule.Statistics;

/// <summary>Called with the time when a schedule was last due, or with the time until it is due again, both in milliseconds.</summary>
public delegate void RefreshDelegate(long value);
