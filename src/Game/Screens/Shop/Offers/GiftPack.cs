namespace Proj_pavik;

/// <summary>A condition pack with various items.</summary>
public sealed class GiftPack : ConPackContent;
