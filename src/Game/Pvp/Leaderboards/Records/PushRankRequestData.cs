namespace Proj_pavik;

/// <summary>Tells that the player has reached a level.</summary>
public sealed class PushRankRequestData
{
    public string category = "";
    public PushRankDetail? detail;
}
