namespace Proj_pavik;

public sealed class TestModelControl : ModelBaseControl<TestModelControl>;
