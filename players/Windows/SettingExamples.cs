using Ferrox.Login;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class SettingExamples : WindowExamples
{
    private static readonly string[] Rules = new string[SurPvpMainUI.GetRuleTexts().Length];

    protected override IEnumerable<WindowExample> All =>
    [
        For<SetUI>(New),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.None)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account, hasName: false)),
        For<SetUI>(Midway, given: static () => LogIn(AccountType.Account, hasEnded: true)),
        For<SetUI>(New, given: static () => LogIn(AccountType.Account, hasName: false), then: ShowProfile),
        For<CdkeyUI>(New) with { Behind = typeof(SetUI) },
        // The rules are read only when the window opens, in the language that is shown then.
        For<CommonTipUI>(New, Rules, static () => SurPvpMainUI.GetRuleTexts().CopyTo(Rules, 0)),
        For<SetUI>(Midway, given: UsePilotAvatar, then: ShowProfile),
        For<SetUI>(Owner, given: static () => LogIn(AccountType.Account, hasName: false), then: ShowProfile),
    ];

    private static void ShowProfile(SetUI window) => window.Get<Button>("AvatarBG").OnSubmit();

    private static void UsePilotAvatar()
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
