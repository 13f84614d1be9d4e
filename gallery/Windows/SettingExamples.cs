/*
 * Opens the settings window for players in different login states. LogIn sets the state before the
 * window opens; two examples then submit its AvatarBG button once the window is there.
 */
using Ferrox.Login;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class SettingExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<SetUI>(New),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.None)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account, hasName: false)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account), then: static window => window.Get<Button>("AvatarBG").OnSubmit()),
        For<SetUI>(Owner, given: static () => LogIn(AccountType.Account, hasName: false), then: static window => window.Get<Button>("AvatarBG").OnSubmit()),
    ];

    /// <summary>
    /// Writes to shared game state, so it belongs in the given step, after the player's record is
    /// loaded.
    /// </summary>
    private static void LogIn(AccountType account, bool hasName = true)
    {
        RiRodiDoruRadudu.Instance.OpenAccount = true;
        ILoginProcedure.accountType = account;
        // Without a name, the nickname becomes the Uid as text.
        UserDataManager.Instance.UserNickName = hasName ? "Pemberton" : $"{LoginControl.I.Uid}";
    }
}
