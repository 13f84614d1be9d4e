/*
 * Starts a whole game against a local service and checks whether LoginControl ends up logged in or
 * offline. The login at startup is already over when the PlayerRun constructor returns, so
 * whatever should disturb it is prepared beforehand, in the service settings or in the prepare
 * callback. The tests then log in once more, by a restart or by LoginOrSwitch, and compare the
 * account and the saved data with the first state.
 */
using System.Text;
using Ferrox.Login;
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LoginControlTests
{
    [Fact]
    public async Task ThePlayerIsLoggedInAutomaticallyAlsoAfterARestart()
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: service);
        var uid = LoginControl.I.Uid;
        Assert.Equal(
            (SwitchState.Success, AccountType.Tourist, $"{uid}"),
            (LoginControl.I.SwitchSuccessState, ILoginProcedure.accountType, GlobalData.LoginUserID));

        // On a desktop there are no other accounts to choose from, so nothing changes.
        LoginControl.I.LoginOrSwitch();
        player.Game.RunFrames(60);
        Assert.Equal((false, uid, false), (LoginControl.IsOffLine(), LoginControl.I.Uid, DataManagerPool.DisableGlobalSave));

        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        // Waits until the old run has been left; otherwise the wait for the home screen could end
        // on the one still showing.
        player.Game.RunUntil(static () => !MineGameMain.EnterGame);
        player.Game.RunUntilHome();
        Assert.Equal((SwitchState.Success, uid), (LoginControl.I.SwitchSuccessState, LoginControl.I.Uid));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Refuses one request of the login at a time: the server time, the account or the data
    /// version. The outcome is the same: offline, with uid 0 and saving still allowed.
    /// </summary>
    [Theory]
    [InlineData("/sys/nowTime")]
    [InlineData("/auth/login")]
    [InlineData("/data/private/version")]
    public async Task AfterAFailedLoginThePlayerPlaysOnAndCanTryAgain(string refused)
    {
        // The lambda reads the parameter refused at each request, so setting it to "" further down
        // lifts the refusal without a new service.
        await using var service = await TestService.Start(settings => settings with
        {
            InterceptAnswer = (request, answer) => ValueTask.FromResult<Answer?>(request == refused
                ? new Answer("""{"code":5,"msg":"Not now"}"""u8.ToArray())
                : answer),
        });
        using var player = new PlayerRun(server: service);
        Assert.Equal(
            (SwitchState.Fail, true, 0, false),
            (LoginControl.I.SwitchSuccessState, LoginControl.IsOffLine(), LoginControl.I.Uid, DataManagerPool.DisableGlobalSave));
        // Earned offline, this gold must still be there after the later login.
        PlayDataControl.I.SetData("Gold", 5);

        // Waits, because the game tries again only some time after the service could not be reached.
        refused = "";
        player.Game.RunFrames(610);
        var told = new List<string>();
        // Added after the failed start, so the first arrival at the home screen is not counted.
        foreach (var name in (string[])["StopControl", "InitAfterLogin", MyGlobalEventType.EnterHome])
            MsgDispatcher.AddEventListener(name, _ => told.Add(name));
        LoginControl.I.LoginOrSwitch();
        player.Game.RunUntil(() => told.Count == 3);
        Assert.Equal(["StopControl", "InitAfterLogin", MyGlobalEventType.EnterHome], told);
        Assert.Equal((false, 5, $"{LoginControl.I.Uid}"), (LoginControl.IsOffLine(), PlayDataControl.I.GetData("Gold"), UserDataManager.Instance.UserNickName));
    }

    [Fact]
    public async Task TheGameStaysOfflineWhileTheDeviceIdCannotBeRead()
    {
        const string id = "0123456789abcdef0123456789abcdef";
        await using var service = await TestService.Start();
        FileStream? hold = null;
        using var player = new PlayerRun(server: service, prepare: () =>
        {
            // FileShare.None keeps the game from opening the file while this stream is held.
            hold = new FileStream(Path.Combine(Runtime.Current.Options.DataFolder, "DeviceId.txt"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            hold.Write(Encoding.ASCII.GetBytes(id));
        });
        Assert.Equal((SwitchState.Fail, true, ""), (LoginControl.I.SwitchSuccessState, LoginControl.IsOffLine(), GlobalData.LoginUserID));

        // Writes out the buffered id and gives the file free. The next login must use exactly this
        // id, which shows that the unreadable one was not replaced.
        hold!.Dispose();
        player.CloseAndRestart();
        Assert.Equal((SwitchState.Success, id), (LoginControl.I.SwitchSuccessState, LoginControl.I.SdkUser?.userId));
    }
}
