namespace Proj_pavik;

/// <summary>A mission of the activity that calls for ships; the ids count from 1 on.</summary>
public sealed class CallOfShipMission : ConfigRow
{
    /// <summary>The play counter that is measured.</summary>
    public string Type_ = "";
}
