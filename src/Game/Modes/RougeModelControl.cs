namespace Proj_pavik;

public sealed class RougeModelControl : ModelBaseControl<RougeModelControl>;
