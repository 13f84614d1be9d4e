using Ferrox.Tools;

namespace CommonGameModule.Debugger;

/// <summary>Shows the folders that the program uses.</summary>
public sealed class PathInformationWindow() : InformationWindow(new InformationSection("Path Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Data Path", static () => StringTools.ChangePathFormat(AppContext.BaseDirectory)),
        new("Persistent Data Path", static () => AppSetting.SavedDataFolder),
        new("Streaming Assets Path", static () => AppSetting.StreamingAssetsFolder),
        .. InformationRow.CreateConstantRows("", "Temporary Cache Path", "Console Log Path"),
    ];
}
