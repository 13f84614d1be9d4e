namespace Proj_pavik;

/// <summary>Shakes the battle's camera when somebody sends for it.</summary>
public sealed class StageShakeControl : Component;
