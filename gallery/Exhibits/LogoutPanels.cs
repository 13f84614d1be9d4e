/*
 * Builds the exhibits for the logout window, one for each state in which a player can meet it.
 * They differ only in the action given to Picture, which Open runs on a fresh copy of the template
 * and Close later cleans up after.
 */
using CommonGameModule.Login;

namespace Pavik.Gallery;

/// <summary>Lists the panels that players see when they log out of their account.</summary>
internal static class LogoutPanels
{
    private const string Template = "LogoutUIV";

    public static IEnumerable<InterfacePartExhibit> All =>
    [
        Picture(static _ => { }),
        Picture(PassTime),
        Picture(static window => Click(window, "BtnLogout")),
        Picture(static window => Click(window, "BtnConfirmPanel1True")),
        Picture(static window => window.LoginOutComplete(true)),
        Picture(static window => window.LoginOutComplete(false)),
    ];

    private static InterfacePartExhibit Picture(Action<LoginOutUI> goTo) => new(nameof(LoginOutUI), () => Open(goTo), Close);

    /// <summary>
    /// Runs anew for each language, so no state is carried over from one picture to the next.
    /// </summary>
    private static void Open(Action<LoginOutUI> goTo)
    {
        var window = PackedAssets.Load<SceneObject>(Template)!.Clone().AddComponent<LoginOutUI>();
        window.Show(static () => { });
        goTo(window);
    }

    /// <summary>
    /// Searches below the node for messages, because Open hands no reference on. The window must
    /// still be there.
    /// </summary>
    private static void Close()
    {
        var messages = FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))!;
        messages.GetComponentInChildren<LoginOutUI>()!.SceneObject.DestroyNow();
    }

    private static void PassTime(LoginOutUI window)
    {
        window.GetComponentInChildren<Toggle>()!.IsOn = true;
        Find(window, "LogoutTimer").SetActive(false);
        Find(window, "BtnLogout").SetActive(true);
    }

    /// <summary>
    /// Calls the button's handlers directly, without a touch or a place on the screen.
    /// </summary>
    private static void Click(LoginOutUI window, string button) => Find(window, button).GetComponent<Button>()!.Clicked.Invoke();

    private static SceneObject Find(LoginOutUI window, string outlet) => window.GetComponent<Outlets>()!.Find(outlet)!;
}
