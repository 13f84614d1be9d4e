namespace Proj_pavik;

/// <summary>Lends lists to those who walk the buffs of a ship.</summary>
public sealed class BuffListPool : ObjectPool<BuffList>;
