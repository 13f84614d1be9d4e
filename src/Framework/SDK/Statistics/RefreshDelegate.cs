namespace CommonGameModule.Statistics;

/// <summary>Hears when a schedule was last due, or how long it is until the next time; both in milliseconds.</summary>
public delegate void RefreshDelegate(long value);
