namespace Proj_pavik;

/// <summary>A row of the table "ResourceChallenge".</summary>
public sealed class ResourceChallenge : ConfigRow;
