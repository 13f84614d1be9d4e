namespace Pavik.Engine;

/// <summary>Keeps one of its toggles on at a time; toggles join while they are active.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Lets the one that is on be switched off.</summary>
    [field: TemplateField]
    public bool AllowsAllOff { get; set; }

    internal void Add(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(toggle, tells: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void SwitchOthersOff(Toggle kept, bool tells)
    {
        if (!toggles.Contains(kept))
            return;
        // Over a copy, because listeners may switch or remove others.
        foreach (var toggle in toggles.ToArray())
            if (toggle != kept)
                toggle.Set(false, tells);
    }

    /// <summary>Whether this is the one that must stay on.</summary>
    internal bool Keeps(Toggle toggle)
        => !AllowsAllOff && toggles.Contains(toggle) && !toggles.Exists(other => other != toggle && other.IsOn);
}
