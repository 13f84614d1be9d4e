namespace Ferrox.Net;

/// <summary>How often one block of data was saved.</summary>
public sealed class DataVersionRecord
{
    public string dataKey = "";

    /// <summary>From 0 on; -1 for data that was never saved.</summary>
    public int versionNumber = -1;

    /// <summary>The account's version that this one has grown from, or is; -1 when there was none.</summary>
    public int cloudVersion = -1;

    /// <summary>Digests of what was sent to the account since it last answered; it may have any of them.</summary>
    public List<string> sent = [];

    /// <summary>Whether there is something that the account may not have.</summary>
    public bool IsChanged => versionNumber != cloudVersion;

    /// <summary>Whether the account has changed too, to the given version.</summary>
    public bool HasParted(int newCloudVersion) => IsChanged && cloudVersion != newCloudVersion;
}
