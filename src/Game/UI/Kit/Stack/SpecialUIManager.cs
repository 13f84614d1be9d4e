using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows or hides the status panel and the tab bar of the home screen. The newest window on the stack that asks for a certain state decides.</summary>
public sealed class SpecialUIManager : Singleton<SpecialUIManager>
{
    // The states that the windows on the stack ask for, the newest last.
    private readonly List<SpecialUIState> requestedStates = [];

    public HomeMenuUI? HomeMenuIns { get; private set; }

    public UserStateUI? UserStateIns { get; private set; }

    public SelectMissionView? SelectMissionView { get; private set; }

    public void Init(HomeMenuUI menu, UserStateUI hud, SelectMissionView? view)
    {
        HomeMenuIns = menu;
        UserStateIns = hud;
        SelectMissionView = view;
    }

    /// <summary>Stores the state that a window asks for. Can be called again if that has changed.</summary>
    public void AddIn(IUIOrder entry)
    {
        if (entry.GetSpecialUIState() is not { } state)
            return;
        RemoveRequestedState(entry);
        requestedStates.Add(state);
        ApplyState(state);
    }

    public void Remove(IUIOrder entry)
    {
        RemoveRequestedState(entry);
        if (requestedStates.Count > 0)
            ApplyState(requestedStates[^1]);
    }

    /// <summary>Called when the home screen is closed.</summary>
    public void Clear()
    {
        requestedStates.Clear();
        HomeMenuIns = null;
        UserStateIns = null;
        if (SelectMissionView.IsAlive() && SelectMissionView.SelectMissionUI.IsAlive())
            SelectMissionView.SelectMissionUI.SceneObject.SetActive(false);
        SelectMissionView = null;
    }

    public void DebugAll()
    {
        foreach (var state in requestedStates)
            Log.Error($"{state.states[0]}--{state.states[1]}");
    }

    // Removes the state that the window has asked for before.
    private void RemoveRequestedState(IUIOrder entry) => requestedStates.RemoveAll(state => state.ui == entry);

    private void ApplyState(SpecialUIState state)
    {
        if (UserStateIns is { isInstance: true } hud)
            ApplyToHud(hud, state.states[0]);
        if (HomeMenuIns is { isInstance: true } menu)
            ApplyToMenu(menu, state.states[1]);
    }

    private static void ApplyToHud(UserStateUI hud, UIShowState wanted)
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

    private static void ApplyToMenu(HomeMenuUI menu, UIShowState wanted)
    {
        if (wanted is UIShowState.Default or UIShowState.Show5)
            return;
        menu.gameObject.SetActive(wanted != UIShowState.HideAll);
        if (wanted is >= UIShowState.Show0 and <= UIShowState.Show4)
            menu.SwitchTog(wanted - UIShowState.Show0);
    }
}
