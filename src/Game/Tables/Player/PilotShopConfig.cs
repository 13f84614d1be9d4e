namespace Proj_pavik;

/// <summary>A pack of the pilots' store.</summary>
public sealed class PilotShopConfig : StorePack;
