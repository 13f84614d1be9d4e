namespace Ferrox.Net;

/// <summary>A part of the player's data on the account service.</summary>
public sealed class CloudDataItem
{
    public string dataKey = "";
    public string JsonData = "";

    /// <summary>The version of the data; 0 if the service has sent none, and -1 until it is set.</summary>
    public int versionNumber = -1;
}
