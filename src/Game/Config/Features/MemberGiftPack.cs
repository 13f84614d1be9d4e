namespace Proj_pavik;

/// <summary>A row of the table "MemberGiftPack".</summary>
public sealed class MemberGiftPack : ConfigRow;
