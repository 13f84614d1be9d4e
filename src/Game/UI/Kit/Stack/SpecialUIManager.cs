using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Keeps the home screen's status panel and tab bar as the newest window of the stack that cares wants them.</summary>
public sealed class SpecialUIManager : Singleton<SpecialUIManager>
{
    // Of every entry that cares, the newest last.
    private readonly List<SpecialUIState> wishes = [];

    public HomeMenuUI? HomeMenuIns { get; private set; }

    public UserStateUI? UserStateIns { get; private set; }

    public SelectMissionView? SelectMissionView { get; private set; }

    public void Init(HomeMenuUI menu, UserStateUI hud, SelectMissionView? view) => (HomeMenuIns, UserStateIns, SelectMissionView) = (menu, hud, view);

    /// <summary>Also for an entry that has changed what it asks for.</summary>
    public void AddIn(IUIOrder entry)
    {
        if (entry.GetSpecialUIState() is not { } state)
            return;
        RemoveStateOf(entry);
        wishes.Add(state);
        ApplyState(state);
    }

    public void Remove(IUIOrder entry)
    {
        RemoveStateOf(entry);
        if (wishes.Count > 0)
            ApplyState(wishes[^1]);
    }

    /// <summary>The home screen goes.</summary>
    public void Clear()
    {
        wishes.Clear();
        (HomeMenuIns, UserStateIns) = (null, null);
        if (SelectMissionView.IsAlive() && SelectMissionView.SelectMissionUI.IsAlive())
            SelectMissionView.SelectMissionUI.SceneObject.SetActive(false);
        SelectMissionView = null;
    }

    public void DebugAll()
    {
        foreach (var state in wishes)
            Log.Error($"{state.states[0]}--{state.states[1]}");
    }

    // It may have asked for something else before.
    private void RemoveStateOf(IUIOrder entry) => wishes.RemoveAll(state => state.ui == entry);

    private void ApplyState(SpecialUIState state)
    {
        if (UserStateIns is { isInstance: true } hud)
            Apply(hud, state.states[0]);
        if (HomeMenuIns is { isInstance: true } menu)
            Apply(menu, state.states[1]);
    }

    private static void Apply(UserStateUI hud, UIShowState wanted)
    {
        if (wanted is UIShowState.ShowAll or UIShowState.Show2 or UIShowState.Show3)
        {
            hud.gameObject.SetActive(true);
            hud.SetUIShows(wanted switch { UIShowState.Show2 => 2, UIShowState.Show3 => 3, _ => 0 });
        }
        else if (wanted == UIShowState.HideAll)
        {
            hud.gameObject.SetActive(false);
        }
    }

    private static void Apply(HomeMenuUI menu, UIShowState wanted)
    {
        if (wanted is UIShowState.Default or UIShowState.Show5)
            return;
        menu.gameObject.SetActive(wanted != UIShowState.HideAll);
        if (wanted is >= UIShowState.Show0 and <= UIShowState.Show4)
            menu.SwitchTog(wanted - UIShowState.Show0);
    }
}
