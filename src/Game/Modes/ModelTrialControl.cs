namespace Proj_pavik;

public sealed class ModelTrialControl : ModelBaseControl<ModelTrialControl>;
