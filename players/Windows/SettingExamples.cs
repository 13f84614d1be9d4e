using Ferrox.Login;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class SettingExamples : WindowExamples
{
    private static readonly string[] Rules = new string[SurPvpMainUI.GetTips().Length];

    protected override IEnumerable<WindowExample> All =>
    [
        For<SetUI>(New),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.None)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account, hasName: false)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account, hasEnded: true)),
        For<SetUI>(New, given: static () => LogIn(AccountType.Account, hasName: false), then: ShowProfile),
        For<CdkeyUI>(New) with { Behind = typeof(SetUI) },
        // The rules are read only when the window opens, in the language that is shown then.
        For<CommonTipUI>(New, Rules, static () => SurPvpMainUI.GetTips().CopyTo(Rules, 0)),
        For<SetUI>(Midway, given: WearPilot, then: ShowProfile),
        For<SetUI>(Owner, given: static () => LogIn(AccountType.Account, hasName: false), then: ShowProfile),
    ];

    private static void ShowProfile(SetUI window) => window.Get<Button>("AvatarBG").OnSubmit();

    private static void WearPilot()
    {
        LogIn(AccountType.Account);
        UserDataManager.Instance.SetUserAvatar(2);
    }

    private static void LogIn(AccountType account, bool hasName = true, bool hasEnded = false)
    {
        RiRodiDoruRadudu.Instance.OpenAccount = true;
        ILoginProcedure.accountType = account;
        ILoginProcedure.IsLoginInvalid = hasEnded;
        UserDataManager.Instance.UserNickName = hasName ? "Pemberton" : $"{LoginControl.I.Uid}";
    }
}
