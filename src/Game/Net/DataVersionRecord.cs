namespace Ferrox.Net;

/// <summary>How often one block of data was saved.</summary>
public sealed class DataVersionRecord
{
    public string dataKey = "";

    /// <summary>From 0 on; -1 for data that was never saved.</summary>
    public int versionNumber = -1;
}
