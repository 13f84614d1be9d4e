namespace Proj_pavik;

/// <summary>A condition pack with this and that.</summary>
public sealed class GiftPack : ConPackContent;
