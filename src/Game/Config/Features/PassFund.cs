namespace Proj_pavik;

/// <summary>A row of the table "PassFund".</summary>
public sealed class PassFund : ConfigRow;
