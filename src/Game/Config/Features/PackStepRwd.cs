namespace Proj_pavik;

/// <summary>A row of the table "PackStepRwd".</summary>
public sealed class PackStepRwd : ConfigRow;
