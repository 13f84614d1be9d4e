/*
 * Walks through the logout window as a player would: read the notice while a countdown runs, tick
 * the box and pass two confirmations. With a service, its answer to the request at Path picks the
 * last panel and decides whether account and progress survive a restart. The small helpers at the
 * end open the window, click its buttons and find its parts, and the properties at the top turn
 * its state into values that can be compared. They need a running player with a window below the
 * UIMessage node.
 */
using System.Text;
using CommonGameModule.Login;
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LogoutTests
{
    private const string Path = "/data/unreg";
    private const string Notice = "LogoutProtocolPanel";

    /// <summary>
    /// Listed in the order of the dialogue, with the two outcomes last; the tests pick panels by
    /// index.
    /// </summary>
    private static readonly string[] Panels = [Notice, "confirmPanel1", "confirmPanel2", "LogoutSuc", "LogoutFail"];

    /// <summary>
    /// Also finds a closed window, because inactive objects are searched as well.
    /// </summary>
    private static LoginOutUI Window => FerroxEntry.GetModule<UIModule>()._GetUINode("UIMessage")!.GetComponentInChildren<LoginOutUI>(includeInactive: true)!;

    private static string Countdown => Find("LogoutTimerText").GetComponent<Text>()!.Content;

    /// <summary>
    /// The button must be visible and the countdown hidden. Both are looked up afresh, so the value
    /// follows the box and the clock.
    /// </summary>
    private static bool MayLeave => Find("BtnLogout").ActiveInHierarchy && !Find("LogoutTimer").ActiveInHierarchy;

    /// <summary>
    /// Throws if no panel or more than one is active in an open window, which guards the switching
    /// between panels.
    /// </summary>
    private static string Shown => Window.SceneObject.ActiveSelf ? Panels.Single(static panel => Find(panel).ActiveInHierarchy) : "";

    [Fact]
    public void AccountDeletionMustBeReadAndConfirmedFirst()
    {
        using var player = new PlayerRun();
        FerroxEntry.GetModule<LangModule>().LangType = ELangType.EN;
        var window = LogOut();
        player.Game.Frame(30);
        Assert.Equal("Delete account(14)", Countdown);
        var hasRead = Find("ToggleChoise").GetComponent<Toggle>()!;
        hasRead.IsOn = true;
        // The box is ticked but the countdown still runs, so leaving stays blocked. Later the box
        // is cleared after the countdown, which must block it too.
        Assert.False(MayLeave);
        player.Game.Frame(900);
        Assert.Equal("Delete account", Countdown);
        Assert.True(MayLeave);
        hasRead.IsOn = false;
        Assert.False(MayLeave);
        hasRead.IsOn = true;

        Click("BtnLogout");
        Assert.Equal(Panels[1], Shown);
        Click("BtnConfirmPanel1Cancel");
        Assert.Equal("", Shown);
        // Opening the window again returns the same object, so hasRead stays usable and must have
        // been cleared.
        Assert.Same(window, LogOut());
        player.Game.Frame();
        Assert.Equal((Notice, "Delete account(14)", false), (Shown, Countdown, hasRead.IsOn));
        // Offline, there is no service that has to be asked.
        Confirm();
        Assert.Equal(Panels[4], Shown);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Success needs code 0 together with state 2; the other three answers keep the account.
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
            ChangeAnswer = (request, good) => ValueTask.FromResult<Answer?>(request == Path ? new Answer(Encoding.UTF8.GetBytes(answer)) : good),
        });
        using var player = new PlayerRun(server: service);
        // Gives the player some progress, so that the restart has something to keep or to lose.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        var user = GlobalData.LoginUserID;
        LogOut();
        Confirm();
        // Confirm ends on the second confirmation, and this waits until the answer has replaced
        // it.
        player.Game.FrameUntil(static () => Shown != Panels[2]);
        Assert.Equal(isDeleted ? Panels[3] : Panels[4], Shown);
        Assert.Equal(isDeleted ? "" : user, GlobalData.LoginUserID);
        player.Game.Frame(60);

        player.Return();
        // A deleted account must not find the mission passed, a kept one must.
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
                foreach (var name in Panels)
                {
                    // Turns off the other panels, so that an overflow belongs to the panel being
                    // tested.
                    foreach (var panel in Panels)
                        Find(panel).SetActive(panel == name);
                    player.Game.Frame(2);
                    Assert.Empty(WindowValidator.FindOverflowingTexts(window.SceneObject));
                }
            }

            // The next template must be the one that Find reaches, so this clone may not remain in
            // the scene.
            window.SceneObject.DestroyNow();
        }

        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// LogOut opens the window and deletes nothing yet; that takes the three clicks in Confirm.
    /// </summary>
    private static LoginOutUI LogOut()
    {
        ((LoginProcedureBase)AppUserManager.Instance.LoginProcedure!).LogOut(null);
        return Window;
    }

    private static void Confirm()
    {
        foreach (var button in (string[])["BtnLogout", "BtnConfirmPanel1True", "BtnConfirmPanel2Logout"])
            Click(button);
    }

    /// <summary>
    /// Invokes the click handlers without checking whether the button is visible or enabled, so
    /// MayLeave is tested separately.
    /// </summary>
    private static void Click(string button) => Find(button).GetComponent<Button>()!.Clicked.Invoke();

    private static SceneObject Find(string outlet) => Window.GetComponent<Outlets>()!.Find(outlet)!;
}
