namespace Proj_pavik;

/// <summary>An event that takes place for a limited time.</summary>
/// <remarks>Nothing reads IsJump, Layer and JumpCD.</remarks>
public sealed class ActivityMasterConfig : ConfigRow
{
    /// <summary>The key of the event's name.</summary>
    public string ActDes = "";

    /// <summary>The kind of event. The game ignores rows whose kind isn't in <see cref="ActType"/>.</summary>
    public ActType ActType;

    /// <summary>Whether the event has no button on the home screen: true hides the button.</summary>
    public bool isShow;

    /// <summary>The sprites of the event's button, one for each state.</summary>
    public string[] Icon = [];

    /// <summary>The contents of the event, which depend on its kind. Fields are joined by ";", ids by "-".</summary>
    /// <remarks>
    /// Piece: ship, pack, effect, title, <see cref="ActPieceMission"/> ids, <see cref="ActPiecePay"/> ids in the order in which they open.
    /// CallOfShip: ids of <see cref="CallOfShipAct"/>, <see cref="CallOfShipActPack"/>, <see cref="CallOfShipMission"/>,
    /// <see cref="CallOfShipActShop"/> and <see cref="ShipUpstarAct"/>.
    /// ShipUpstar: ids of <see cref="ShipUpstarAct"/>.
    /// </remarks>
    public string ActParam = "";

    /// <summary>
    /// When the event opens.
    /// If this is one of the conditions "Act_TimeCheck1" to "Act_TimeCheck4", it also says when the event ends and closes.
    /// </summary>
    public Determine? ActTime;

    /// <summary>Conditions that must all be met for the event to open.</summary>
    public Determine[] ActDetermine = [];

    /// <summary>Conditions that must all be met for the event's window to open by itself.</summary>
    public Determine[] JumpDetermine = [];

    /// <summary>Whether the event's window opens by itself once after each login, without regard to <see cref="JumpDetermine"/>.</summary>
    public bool StartOpen;

    public bool IsJump;
    public int Layer;
    public int JumpCD;
}
