namespace Proj_pavik;

/// <summary>Lets the player try a ship.</summary>
public sealed class ModelTrialControl : ModelBaseControl<ModelTrialControl>;
