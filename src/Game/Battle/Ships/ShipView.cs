namespace Proj_pavik;

/// <summary>A ship as it is seen.</summary>
[StandIn("ships in battle")]
public class ShipView : PoolObjectBase;
