namespace Proj_pavik;

/// <summary>A row of the table "ActPiecePay".</summary>
public sealed class ActPiecePay : ConfigRow;
