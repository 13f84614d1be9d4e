namespace Proj_pavik;

/// <summary>The listeners of one kind, each once and in the order in which they came.</summary>
public sealed class EngineAgency
{
    public Action? actions1;
    public Action<bool>? actions2;
}
