namespace Pavik.Engine;

/// <summary>Keeps one of its toggles on at a time; toggles join while they are active.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    // The last one that was switched on, even if nobody saw it.
    private Toggle? chosen;

    /// <summary>Lets the one that is on be switched off.</summary>
    [field: TemplateField]
    public bool AllowsAllOff { get; set; }

    internal void Add(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(chosen is { IsOn: true } && toggles.Contains(chosen) ? chosen : toggle, tells: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void Choose(Toggle toggle, bool tells)
    {
        chosen = toggle;
        if (toggles.Contains(toggle))
            SwitchOthersOff(toggle, tells);
    }

    /// <summary>Whether this is the one that must stay on.</summary>
    internal bool Keeps(Toggle toggle)
        => !AllowsAllOff && toggles.Contains(toggle) && !toggles.Exists(other => other != toggle && other.IsOn);

    private void SwitchOthersOff(Toggle kept, bool tells)
    {
        // Over a copy, because listeners may switch or remove others.
        foreach (var toggle in toggles.ToArray())
            if (toggle != kept)
                toggle.Set(false, tells);
    }
}
