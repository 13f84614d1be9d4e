namespace Ferrox.Net;

/// <summary>A part of the player's data on the account service.</summary>
public sealed class CloudDataItem
{
    public string dataKey = "";
    public string JsonData = "";

    /// <summary>The version of the data; -1 if the service gave none.</summary>
    public int versionNumber = -1;
}
