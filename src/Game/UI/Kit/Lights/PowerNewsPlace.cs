namespace Proj_pavik;

/// <summary>Stands on a page that raises something: there news of power covers neither that nor what it has become.</summary>
public sealed class PowerNewsPlace : Component
{
    private Places open = null!;

    /// <summary>That of the page opened last; none while no open page has one.</summary>
    public static Transform? Current => PerGame<Places>.Instance.All.LastOrDefault()?.Transform;

    protected override void OnEnabled()
    {
        open = PerGame<Places>.Instance;
        open.All.Add(this);
    }

    protected override void OnDisabled() => open.All.Remove(this);

    private sealed class Places
    {
        public readonly List<PowerNewsPlace> All = [];
    }
}
