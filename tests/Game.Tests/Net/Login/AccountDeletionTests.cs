/*
 * Plays the deletion of an account through the logout window: wait for the countdown, tick the
 * box, then confirm twice. The answer of the service then decides between the success and the
 * failure panel, and a restart shows whether the progress is gone. The helpers look up the window
 * below the UIMessage node anew at each use and reach its parts by outlet name, so a player must
 * be running and a window must exist before they are used. The last test measures the texts of
 * both window templates in the shipped languages.
 */
using System.Text;
using CommonGameModule.Login;
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class AccountDeletionTests
{
    private const string DeletionRequestPath = "/data/unreg";
    private const string NoticePanelName = "LogoutProtocolPanel";

    /// <summary>
    /// The tests use the positions: 0 is the notice, 1 and 2 are the confirmations, 3 is success
    /// and 4 is failure.
    /// </summary>
    private static readonly string[] PanelNames = [NoticePanelName, "confirmPanel1", "confirmPanel2", "LogoutSuc", "LogoutFail"];

    /// <summary>
    /// Inactive objects are included, so the window is also found after a cancel has hidden it.
    /// </summary>
    private static LoginOutUI Window => FerroxEntry.GetModule<UIModule>()._GetUINode("UIMessage")!.GetComponentInChildren<LoginOutUI>(includeInactive: true)!;

    private static string DeleteButtonText => FindOutlet("LogoutTimerText").GetComponent<Text>()!.Content;

    private static bool IsDeletionAllowed => FindOutlet("BtnLogout").ActiveInHierarchy && !FindOutlet("LogoutTimer").ActiveInHierarchy;

    /// <summary>
    /// Single throws unless exactly one panel is active, so reading this also checks that the
    /// panels exclude each other. A closed window gives an empty string.
    /// </summary>
    private static string ShownPanelName => Window.SceneObject.ActiveSelf ? PanelNames.Single(static panel => FindOutlet(panel).ActiveInHierarchy) : "";

    [Fact]
    public void AccountDeletionMustBeReadAndConfirmedFirst()
    {
        using var player = new PlayerRun();
        FerroxEntry.GetModule<LangModule>().LangType = ELangType.EN;
        var window = OpenDeletionWindow();
        player.Game.RunFrames(30);
        Assert.Equal("Delete account(14)", DeleteButtonText);
        var hasRead = FindOutlet("ToggleChoise").GetComponent<Toggle>()!;
        hasRead.IsOn = true;
        // Both conditions must hold: ticking the box does not shorten the countdown, and after the
        // countdown an unticked box still blocks the button.
        Assert.False(IsDeletionAllowed);
        player.Game.RunFrames(900);
        Assert.Equal("Delete account", DeleteButtonText);
        Assert.True(IsDeletionAllowed);
        hasRead.IsOn = false;
        Assert.False(IsDeletionAllowed);
        hasRead.IsOn = true;

        Click("BtnLogout");
        Assert.Equal(PanelNames[1], ShownPanelName);
        Click("BtnConfirmPanel1Cancel");
        Assert.Equal("", ShownPanelName);
        // The same window object is used again, so opening it has to reset the panel, the
        // countdown and the box.
        Assert.Same(window, OpenDeletionWindow());
        player.Game.RunFrames();
        Assert.Equal((NoticePanelName, "Delete account(14)", false), (ShownPanelName, DeleteButtonText, hasRead.IsOn));
        // Offline, there is no service that has to be asked.
        ConfirmDeletion();
        Assert.Equal(PanelNames[4], ShownPanelName);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// State 2 alone means deleted. State 1, an error code and broken JSON all lead to the failure
    /// panel and leave the account as it was.
    /// </summary>
    [Theory]
    [InlineData("""{"code":0,"data":{"state":2}}""", true)]
    [InlineData("""{"code":0,"data":{"state":1}}""", false)]
    [InlineData("""{"code":500,"msg":"Not today"}""", false)]
    [InlineData("{", false)]
    public async Task TheServersAnswerDecidesWhetherTheAccountIsDeleted(string answer, bool isDeleted)
    {
        await using var service = await TestService.Start(settings => settings with
        {
            InterceptAnswer = (request, good) => ValueTask.FromResult<Answer?>(
                request == DeletionRequestPath ? new Answer(Encoding.UTF8.GetBytes(answer)) : good),
        });
        using var player = new PlayerRun(server: service);
        // The passed mission marks the progress that is looked for after the restart.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        var user = GlobalData.LoginUserID;
        OpenDeletionWindow();
        ConfirmDeletion();
        // The second confirmation stays on screen until the answer has been handled, so leaving it
        // marks the end of the request.
        player.Game.RunUntil(static () => ShownPanelName != PanelNames[2]);
        Assert.Equal(isDeleted ? PanelNames[3] : PanelNames[4], ShownPanelName);
        Assert.Equal(isDeleted ? "" : user, GlobalData.LoginUserID);
        player.Game.RunFrames(60);

        player.CloseAndRestart();
        Assert.Equal(!isDeleted, PlayDataManager.Instance.GetMissionFinishState(1001) == MissionFinishState.Pass);
    }

    [Fact]
    public void AllTextsOfTheLogoutWindowFit()
    {
        using var player = new PlayerRun();
        foreach (var template in (string[])["LogoutUIV", "LogoutUIH"])
        {
            var window = PackedAssets.Load<SceneObject>(template)!.Clone().AddComponent<LoginOutUI>();
            window.Show(static () => { });
            foreach (var language in Languages.Shipped)
            {
                Languages.Choose(language);
                foreach (var name in PanelNames)
                {
                    // Shows one panel at a time, so that the check sees the texts of that panel
                    // alone.
                    foreach (var panel in PanelNames)
                        FindOutlet(panel).SetActive(panel == name);
                    player.Game.RunFrames(2);
                    Assert.Empty(WindowValidator.FindOverflowingTexts(window.SceneObject));
                }
            }

            // Removed at once, because Window returns the first window it finds and would
            // otherwise keep returning this template in the next round.
            window.SceneObject.DestroyNow();
        }

        Assert.Empty(player.Game.Errors);
    }

    private static LoginOutUI OpenDeletionWindow()
    {
        ((LoginProcedureBase)AppUserManager.Instance.LoginProcedure!).LogOut(null);
        return Window;
    }

    private static void ConfirmDeletion()
    {
        // The order matters, as a button belongs to the panel that the click before it has opened.
        foreach (var button in (string[])["BtnLogout", "BtnConfirmPanel1True", "BtnConfirmPanel2Logout"])
            Click(button);
    }

    /// <summary>
    /// Raises the click directly, without asking whether the button can be seen or used.
    /// IsDeletionAllowed covers that.
    /// </summary>
    private static void Click(string button) => FindOutlet(button).GetComponent<Button>()!.Clicked.Invoke();

    private static SceneObject FindOutlet(string outlet) => Window.GetComponent<Outlets>()!.Find(outlet)!;
}
