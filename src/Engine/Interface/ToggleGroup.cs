namespace Pavik.Engine;

/// <summary>A group of toggles of which only one can be on at a time. Toggles belong to the group only while they are active.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    // The toggle that was switched on last, even if it was not active then.
    private Toggle? lastSwitchedOn;

    /// <summary>Whether the toggle that is on may be switched off, so that none is on.</summary>
    [field: TemplateField]
    public bool AllowsAllOff { get; set; }

    internal void Add(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(lastSwitchedOn is { IsOn: true } && toggles.Contains(lastSwitchedOn) ? lastSwitchedOn : toggle, tells: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal void OnToggleSwitchedOn(Toggle toggle, bool tells)
    {
        lastSwitchedOn = toggle;
        if (toggles.Contains(toggle))
            SwitchOthersOff(toggle, tells);
    }

    /// <summary>Whether this toggle must stay on, because no other toggle of the group is on.</summary>
    internal bool MustStayOn(Toggle toggle)
        => !AllowsAllOff && toggles.Contains(toggle) && !toggles.Exists(other => other != toggle && other.IsOn);

    private void SwitchOthersOff(Toggle kept, bool tells)
    {
        // Loops over a copy, because listeners may add toggles to the group or remove them.
        foreach (var toggle in toggles.ToArray())
            if (toggle != kept)
                toggle.SetIsOn(false, tells);
    }
}
