namespace Proj_pavik;

/// <summary>Marks the place for messages about the player's power on a page where something is improved, so that they cover nothing important there.</summary>
public sealed class PowerNewsPlace : Component
{
    private Places open = null!;

    /// <summary>The place on the page that was opened last; null if no open page has one.</summary>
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
