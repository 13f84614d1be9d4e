using Ferrox.Login;
using Ferrox.Net;
using Pavik.LocalService.Tests;

namespace Pavik.Game.Tests;

/// <summary>Tests how logins synchronise one saved text between two players, two devices and the service.</summary>
public sealed class CloudDataTests : IAsyncLifetime
{
    private readonly Dictionary<char, GameRun> devices = [];
    private TestService service = null!;
    private char currentDeviceName;

    private static SavedNote Note => SavingTests.Note;

    private GameRun CurrentRun => devices[currentDeviceName];

    public async ValueTask InitializeAsync() => service = await TestService.Start();

    public async ValueTask DisposeAsync()
    {
        foreach (var run in devices.Values)
            run.Dispose();
        await service.DisposeAsync();
    }

    /// <param name="steps">
    /// Each begins with the device. "ann" or "bob" logs in, "=ab" saves "a" and then "b", and "damage" spoils the saved file. "start" kills the program
    /// and starts it again, as does going to the other device. "lost" removes all that the service had. A login with "?" ends with its first answer,
    /// one with "!" before its last.
    /// </param>
    /// <param name="note">The text that device and account hold after the last login.</param>
    /// <param name="aside">The text that the last device has kept in a separate copy.</param>
    [Theory]
    [InlineData("1 ann", "", "")]
    [InlineData("1 =a, 1 ann", "a", "a")]
    [InlineData("1 =a, 1 ann, 1 bob", "", "a")]
    [InlineData("1 =a, 1 ann, 1 =b, 1 bob, 1 =c, 1 ann", "b", "a")]
    [InlineData("1 ann, 1 =a, 1 start, 1 ann", "a", "")]
    [InlineData("1 ann, 1 =a, 1 start, 1 =b, 1 ann", "b", "")]
    [InlineData("1 ann, 1 =a, 2 ann", "a", "")]
    [InlineData("1 ann, 1 =a, 2 =x, 2 ann", "a", "")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 1 ann", "b", "")]
    [InlineData("1 ann, 1 =abcdefghij, 2 ann, 2 =k, 1 ann", "k", "")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 1 start, 1 =cd, 1 ann", "d", "b")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 2 =c, 1 start, 1 =d, 1 ann", "c", "d")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 1 start, 1 =c, 1 ann", "b", "c")]
    [InlineData("1 ann, 1 =a, 1 damage, 1 start, 1 =b, 1 ann", "a", "b")]
    [InlineData("1 ann, 1 =a, 1 lost, 1 ann", "a", "")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 2 =c, 1 lost, 1 ann, 2 ann", "c", "a")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 1 lost, 1 ann, 1 =c, 1 =d, 2 ann", "d", "b")]
    [InlineData("1 ann, 1 =a, 2 ann, 2 =b, 1 lost, 1 ann, 1 =c, 1 =d, 2 ann?, 2 ann", "d", "b")]
    [InlineData("1 ann!, 1 =a, 2 =x, 2 ann?, 2 ann", "a", "")]
    public void ALoginSynchronisesDeviceAndAccount(string steps, string note, string aside)
    {
        var user = "";
        foreach (var step in steps.Split(", "))
        {
            SwitchDevice(step[0], isStart: step.EndsWith("start", StringComparison.Ordinal));
            switch (step[2..])
            {
                case "start":
                    break;
                case "lost":
                    ReplaceService();
                    SwitchDevice(step[0], isStart: true);
                    break;
                case "damage":
                    File.WriteAllBytes(GetSaveFilePath("SavedNote"), [1, 2, 3]);
                    break;
                case ['=', .. var texts]:
                    SaveTexts(texts);
                    break;
                case [.. var name, '?']:
                    LogIn(name, isWhole: false);
                    SwitchDevice(step[0], isStart: true);
                    break;
                case [.. var name, '!']:
                    LogIn(name);
                    break;
                case var name:
                    LogIn(user = name);
                    ConfirmUpload();
                    break;
            }
        }

        Assert.Equal((note, note), (Note.Text, FileCryptoHelper.ReadLocalDataFile("SavedNote", isOfUser: true)));
        var copies = Directory.GetFiles(CurrentRun.DataFolder, "SavedNote_aside*", SearchOption.AllDirectories);
        Assert.Equal(aside, string.Concat(copies.Select(FileCryptoHelper.ReadGameDataFile)));

        // From now on, all devices of the account must get the same text.
        var last = currentDeviceName;
        SwitchDevice('3', isStart: true);
        LogIn(user);
        ConfirmUpload();
        Assert.Equal(note, Note.Text);
        SaveTexts("z");
        SwitchDevice(last, isStart: true);
        LogIn(user);
        Assert.Equal("z", Note.Text);
    }

    private static string GetSaveFilePath(string key) => Path.Combine(GamePath.Instance.MineGameDataPath, key + ".txt");

    // Runs on another thread, because on the game's thread an await would go on only with the next frame.
    private void ReplaceService() => service = Task.Run(async () =>
    {
        await service.DisposeAsync();
        return await TestService.Start();
    }).GetAwaiter().GetResult();

    private void SwitchDevice(char next, bool isStart)
    {
        if (next == currentDeviceName && !isStart)
            return;
        currentDeviceName = next;
        if (devices.TryGetValue(currentDeviceName, out var run))
            run.Restart();
        else
            devices.Add(currentDeviceName, new GameRun());
        SavingTests.SetUpStorage(service.Server.HttpAddress.ToString());
    }

    // Saves all texts within one frame, and then runs some frames, in which everything that is due for upload is sent.
    private void SaveTexts(string texts)
    {
        foreach (var text in texts)
        {
            Note.Text = $"{text}";
            DataManagerPool.Instance.SaveData();
        }

        CurrentRun.RunFrames(10);
    }

    private void ConfirmUpload()
    {
        HttpManager.Instance.LoginTransmitter!.RequestDataUploaded();
        CurrentRun.RunFrames(5);
    }

    private void LogIn(string user, bool isWhole = true)
    {
        var isOver = false;
        MsgDispatcher.EventHandler receive = args =>
        {
            var login = (ResponseLoginInfo.Data)args![0]!;
            ILoginProcedure.accountType = AccountType.Account;
            GameDataVersionMgr.Instance.UserLogin(login.uid, login.isNewDevice, !login.isDataUploaded);
            isOver = !isWhole;
        };
        MsgDispatcher.AddEventListener("FX_ReceiveLogin", receive);
        MsgDispatcher.AddEventListener("FX_LoginSynDataOver", _ => isOver = true);
        HttpManager.Instance.Send((int)HttpProtocolType.Login, new RequestLogin { userId = user, deviceID = $"{currentDeviceName}" });
        CurrentRun.RunUntil(() => isOver);
        MsgDispatcher.RemoveEventListener("FX_ReceiveLogin", receive);
    }
}
