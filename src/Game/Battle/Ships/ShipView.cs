namespace Proj_pavik;

/// <summary>A ship as it is seen.</summary>
public class ShipView : PoolObjectBase;
