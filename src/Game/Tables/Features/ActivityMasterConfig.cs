namespace Proj_pavik;

/// <summary>An activity that is held for a time.</summary>
/// <remarks>Nothing reads IsJump, Layer and JumpCD.</remarks>
public sealed class ActivityMasterConfig : ConfigRow
{
    /// <summary>The key of its name.</summary>
    public string ActDes = "";

    /// <summary>No activity is made of a row whose kind is none of these.</summary>
    public ActType ActType;

    /// <summary>False for an entry in the home screen's list of activities, true for none there.</summary>
    public bool isShow;

    /// <summary>A sprite for each state of its entry.</summary>
    public string[] Icon = [];

    /// <summary>What it is made of, by its kind. Fields are joined by ";", ids by "-".</summary>
    /// <remarks>
    /// Piece: ship, pack, effect, title, <see cref="ActPieceMission"/> ids, <see cref="ActPiecePay"/> ids in the order in which they open.
    /// CallOfShip: ids of <see cref="CallOfShipAct"/>, <see cref="CallOfShipActPack"/>, <see cref="CallOfShipMission"/>,
    /// <see cref="CallOfShipActShop"/> and <see cref="ShipUpstarAct"/>.
    /// ShipUpstar: ids of <see cref="ShipUpstarAct"/>.
    /// </remarks>
    public string ActParam = "";

    /// <summary>When it opens; by one of the four time keys also when it ends and when it closes.</summary>
    public Determine? ActTime;

    /// <summary>All must hold for it to open.</summary>
    public Determine[] ActDetermine = [];

    /// <summary>All must hold for its screen to open by itself.</summary>
    public Determine[] JumpDetermine = [];

    /// <summary>Its screen opens by itself once after each login, whatever <see cref="JumpDetermine"/> says.</summary>
    public bool StartOpen;

    public bool IsJump;
    public int Layer;
    public int JumpCD;
}
