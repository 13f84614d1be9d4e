namespace Ferrox.Net;

/// <summary>The versions of one part of the player's data.</summary>
public sealed class DataVersionRecord
{
    public string dataKey = "";

    /// <summary>The version of the data on this device. It starts at 0, and each save raises it by 1; -1 if the data was never saved.</summary>
    public int versionNumber = -1;

    /// <summary>The account's version on which the data on this device is based; -1 if there was none.</summary>
    public int cloudVersion = -1;

    /// <summary>Digests of the texts that were sent to the account since its last answer. The account may have received any of them.</summary>
    public List<string> sent = [];

    /// <summary>Whether the data on this device may have changes that the account does not have.</summary>
    public bool HasLocalChanges => versionNumber != cloudVersion;

    /// <summary>Whether the device and the account have both changed the data since it was last the same.</summary>
    /// <param name="newCloudVersion">The account's present version.</param>
    public bool HasConflict(int newCloudVersion) => HasLocalChanges && cloudVersion != newCloudVersion;
}
