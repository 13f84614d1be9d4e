namespace Proj_pavik;

/// <summary>The pool of <see cref="BuffList"/>, the lists for copies of a ship's buffs.</summary>
public sealed class BuffListPool : ObjectPool<BuffList>;
