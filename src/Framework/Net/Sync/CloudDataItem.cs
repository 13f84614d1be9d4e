namespace Ferrox.Net;

/// <summary>One block of the player's data as the account service has it.</summary>
public sealed class CloudDataItem
{
    public string dataKey = "";
    public string JsonData = "";

    /// <summary>-1 for none.</summary>
    public int versionNumber = -1;
}
