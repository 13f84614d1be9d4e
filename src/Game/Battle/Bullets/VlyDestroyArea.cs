namespace Proj_pavik;

/// <summary>Takes back the bullets that leave the field.</summary>
public sealed class VlyDestroyArea : VlyBehaviour;
