namespace CommonGameModule.Debugger;

/// <summary>A setting of the log window that is on or off, with its name in the preferences.</summary>
public sealed class ReporterSwitch(string name, bool isOn, bool isKept = true)
{
    private readonly string preferenceKey = "Reporter_" + name;

    public bool IsOn { get; set; } = isOn;

    public void Load() => IsOn = Preferences.GetInt(preferenceKey, IsOn ? 1 : 0) == 1;

    public void Save()
    {
        if (isKept)
            Preferences.Set(preferenceKey, IsOn ? 1 : 0);
    }
}
