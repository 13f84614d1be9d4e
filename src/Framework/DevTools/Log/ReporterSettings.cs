namespace CommonGameModule.Debugger;

/// <summary>The settings of the log window, which are saved in the preferences.</summary>
public sealed class ReporterSettings
{
    private const string ViewKey = "Reporter_currentView";
    private const string FilterKey = "Reporter_filterText";

    private readonly ReporterSwitch[] switches;

    public ReporterSettings() => switches =
    [
        Collapse, ClearOnNewSceneLoaded, ShowTime, ShowScene, ShowMemory, ShowFps, ShowGraph, ShowLog, ShowWarning, ShowError,
        HasAutoClearButton, HasTimeButton, HasSceneButton, HasMemoryButton, HasFpsButton, HasSearchField, HasCopyButton, HasSaveButton,
    ];

    /// <summary>Whether lines with the same text and stack are shown as a single row.</summary>
    public ReporterSwitch Collapse { get; } = new("collapse", isOn: false, isKept: false);

    /// <summary>A switch without an effect, which is only saved with the other settings. A new scene does not clear the log.</summary>
    public ReporterSwitch ClearOnNewSceneLoaded { get; } = new("clearOnNewSceneLoaded", isOn: false);

    public ReporterSwitch ShowTime { get; } = new("showTime", isOn: false);

    public ReporterSwitch ShowScene { get; } = new("showScene", isOn: false);

    public ReporterSwitch ShowMemory { get; } = new("showMemory", isOn: false);

    public ReporterSwitch ShowFps { get; } = new("showFps", isOn: false);

    /// <summary>Whether the graph of all frames is shown in place of the selected line.</summary>
    public ReporterSwitch ShowGraph { get; } = new("showGraph", isOn: false);

    public ReporterSwitch ShowLog { get; } = new("showLog", isOn: true);

    public ReporterSwitch ShowWarning { get; } = new("showWarning", isOn: true);

    /// <summary>Whether errors, exceptions and failed assertions are shown.</summary>
    public ReporterSwitch ShowError { get; } = new("showError", isOn: true);

    /// <summary>Whether the button for <see cref="ClearOnNewSceneLoaded"/> is shown. The other settings with "Has" do the same for their controls.</summary>
    public ReporterSwitch HasAutoClearButton { get; } = new("showClearOnNewSceneLoadedButton", isOn: true);

    public ReporterSwitch HasTimeButton { get; } = new("showTimeButton", isOn: true);

    public ReporterSwitch HasSceneButton { get; } = new("showSceneButton", isOn: true);

    public ReporterSwitch HasMemoryButton { get; } = new("showMemButton", isOn: true);

    public ReporterSwitch HasFpsButton { get; } = new("showFpsButton", isOn: true);

    public ReporterSwitch HasSearchField { get; } = new("showSearchText", isOn: true);

    public ReporterSwitch HasCopyButton { get; } = new("showCopyButton", isOn: true, isKept: false);

    public ReporterSwitch HasSaveButton { get; } = new("showSaveButton", isOn: true, isKept: false);

    public ReportView CurrentView { get; set; } = ReportView.Logs;

    /// <summary>Only lines that contain this text are shown. Upper and lower case make no difference.</summary>
    public string FilterText { get; set; } = "";

    public void Load()
    {
        CurrentView = (ReportView)Preferences.GetInt(ViewKey, (int)CurrentView);
        FilterText = Preferences.GetText(FilterKey, FilterText);
        foreach (var one in switches)
            one.Load();
    }

    public void Save()
    {
        Preferences.Set(ViewKey, (int)CurrentView);
        Preferences.Set(FilterKey, FilterText);
        foreach (var one in switches)
            one.Save();
    }

    /// <summary>Whether the list has a row for the line.</summary>
    public bool PassesFilter(LogLine line)
        => (line.IsFirstOccurrence || !Collapse.IsOn)
            && GetLevelSwitch(line.LogType).IsOn
            && line.Condition.Contains(FilterText, StringComparison.OrdinalIgnoreCase);

    private ReporterSwitch GetLevelSwitch(LogLevel type) => type switch
    {
        LogLevel.Info => ShowLog,
        LogLevel.Warning => ShowWarning,
        _ => ShowError,
    };
}
