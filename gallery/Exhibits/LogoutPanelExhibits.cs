/*
 * Describes each state of the logout window as an InterfacePartExhibit with the same name. Open
 * makes a new window and brings it into the wanted state by a toggle, a click or a direct call;
 * Close finds that window again in the scene and destroys it.
 */
using CommonGameModule.Login;

namespace Pavik.Gallery;

/// <summary>Lists the panels that players see when they log out of their account.</summary>
internal static class LogoutPanelExhibits
{
    private const string TemplateName = "LogoutUIV";

    public static IEnumerable<InterfacePartExhibit> All =>
    [
        CreateExhibit(static _ => { }),
        CreateExhibit(SkipCountdown),
        CreateExhibit(static window => Click(window, "BtnLogout")),
        CreateExhibit(static window => Click(window, "BtnConfirmPanel1True")),
        CreateExhibit(static window => window.LoginOutComplete(true)),
        CreateExhibit(static window => window.LoginOutComplete(false)),
    ];

    private static InterfacePartExhibit CreateExhibit(Action<LoginOutUI> goTo) => new(nameof(LoginOutUI), () => Open(goTo), Close);

    /// <summary>
    /// The step to the wanted state comes last, because it works on a window that has been shown.
    /// </summary>
    private static void Open(Action<LoginOutUI> goTo)
    {
        var window = PackedAssets.Load<SceneObject>(TemplateName)!.Clone().AddComponent<LoginOutUI>();
        window.Show(static () => { });
        goTo(window);
    }

    /// <summary>
    /// No reference is kept from Open, so this relies on the window lying below the node for
    /// messages.
    /// </summary>
    private static void Close()
    {
        var messages = FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))!;
        messages.GetComponentInChildren<LoginOutUI>()!.SceneObject.DestroyNow();
    }

    /// <summary>
    /// Sets the controls directly, so no frames have to run until the button replaces the timer.
    /// </summary>
    private static void SkipCountdown(LoginOutUI window)
    {
        window.GetComponentInChildren<Toggle>()!.IsOn = true;
        Find(window, "LogoutTimer").SetActive(false);
        Find(window, "BtnLogout").SetActive(true);
    }

    private static void Click(LoginOutUI window, string button) => Find(window, button).GetComponent<Button>()!.Clicked.Invoke();

    private static SceneObject Find(LoginOutUI window, string outlet) => window.GetComponent<Outlets>()!.Find(outlet)!;
}
