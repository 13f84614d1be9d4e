namespace Proj_pavik;

/// <summary>A row of the table "FortuneWheelTop".</summary>
public sealed class FortuneWheelTop : ConfigRow;
