/*
 * Supplies sample screens of the settings, the code entry and a rules tip, for different account
 * states. SetAccount writes the login state that the settings window reads, so it belongs in the
 * given step. ShowProfile then opens the profile by pressing the avatar in the open window.
 */
using Ferrox.Login;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class SettingExamples : WindowExamples
{
    /// <summary>
    /// Passed as the whole argument list, so each text is one window argument. The length is fixed
    /// when the class is first used; CopyTo throws if there are more texts later.
    /// </summary>
    private static readonly string[] RuleTexts = new string[SurPvpMainUI.GetRuleTexts().Length];

    protected override IEnumerable<WindowExample> All =>
    [
        For<SetUI>(Beginner),
        For<SetUI>(Midway, given: static () => SetAccount(AccountType.None)),
        For<SetUI>(Midway, given: static () => SetAccount(AccountType.Account, hasName: false)),
        For<SetUI>(Midway, given: static () => SetAccount(AccountType.Account, hasEnded: true)),
        For<SetUI>(Beginner, given: static () => SetAccount(AccountType.Account, hasName: false), then: ShowProfile),
        For<CdkeyUI>(Beginner) with { BackgroundWindow = typeof(SetUI) },
        // The rules are read only when the window opens, in the language that is shown then.
        For<CommonTipUI>(Beginner, RuleTexts, static () => SurPvpMainUI.GetRuleTexts().CopyTo(RuleTexts, 0)),
        For<SetUI>(Midway, given: UsePilotAvatar, then: ShowProfile),
        For<SetUI>(MaxedOut, given: static () => SetAccount(AccountType.Account, hasName: false), then: ShowProfile),
    ];

    private static void ShowProfile(SetUI window) => window.Get<Button>("AvatarBG").OnSubmit();

    private static void UsePilotAvatar()
    {
        // The account comes first, so that the avatar is set on a named, valid one.
        SetAccount(AccountType.Account);
        UserDataManager.Instance.SetUserAvatar(2);
    }

    /// <summary>
    /// Writes all four values on each call, so nothing from an earlier call remains. Without a
    /// name, the nickname is the user id as text.
    /// </summary>
    private static void SetAccount(AccountType account, bool hasName = true, bool hasEnded = false)
    {
        RiRodiDoruRadudu.Instance.OpenAccount = true;
        ILoginProcedure.accountType = account;
        ILoginProcedure.IsLoginInvalid = hasEnded;
        UserDataManager.Instance.UserNickName = hasName ? "Pemberton" : $"{LoginControl.I.Uid}";
    }
}
