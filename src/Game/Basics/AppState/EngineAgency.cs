namespace Proj_pavik;

/// <summary>The listeners of one event, in the order in which they are called. A listener that is added twice is called only once.</summary>
public sealed class EngineAgency
{
    public Action? actions1;
    public Action<bool>? actions2;
}
