namespace Proj_pavik;

/// <summary>The base of all battle modes.</summary>
[StandIn("battle modes")]
public abstract class ModelBaseControl<T> : RichControlBase<T> where T : ModelBaseControl<T>, new();
