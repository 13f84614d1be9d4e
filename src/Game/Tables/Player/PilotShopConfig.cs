namespace Proj_pavik;

/// <summary>A pack in the store for pilots.</summary>
public sealed class PilotShopConfig : StorePack;
