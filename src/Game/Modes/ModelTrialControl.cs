namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class ModelTrialControl : ModelBaseControl<ModelTrialControl>;
