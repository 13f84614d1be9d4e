namespace Proj_pavik;

[StandIn("events")]
public sealed class GameHistoryControl : RichControlBase<GameHistoryControl>
{
    /// <summary>Takes all that is due.</summary>
    public void OneClickCollections() { }
}
