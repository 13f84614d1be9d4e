/*
 * Checks that preferences and data models survive restarts, damage, locked files, a full disk and
 * a killed process. SetUpStorage brings up the preferences, the player's path, the HTTP manager
 * and the data pool; Restart does so again in a new run over the same data folder, so that later
 * reads come from disk. Preferences lie in one shared file, while SavedNote is encrypted in the
 * folder of the game or player. Several tests also look at PendingUploads and the GameDataVer
 * record, which show whether local data may replace the server's copy.
 */
using System.Text;
using Ferrox.Login;
using Ferrox.Net;
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class SavingTests : IDisposable
{
    private readonly GameRun game = new();

    public SavingTests() => SetUpStorage();

    /// <summary>
    /// Fetched from the pool on each use, so that a test sees the model of the current run after
    /// Restart.
    /// </summary>
    internal static SavedNote Note => DataManagerPool.Instance.GetModel<SavedNote>()!;

    private string PreferencesPath => Path.Combine(game.DataFolder, "LocalFile", "UserData", "UserData.txt");

    private string NotePath => Path.Combine(game.DataFolder, "LocalFile", "Pavik_test", "SavedNote.txt");

    /// <summary>
    /// A temporary file still present means that a write through AtomicFile didn't reach its end.
    /// </summary>
    private bool HasUnfinishedWrites => Directory.EnumerateFiles(game.DataFolder, "*" + AtomicFile.TemporaryFileExtension, SearchOption.AllDirectories).Any();

    public void Dispose() => game.Dispose();

    [Fact]
    public void APreferenceKeyHoldsAnIntegerATextAndAFloat()
    {
        UserDataPrefs.SetInt("k", 5);
        UserDataPrefs.SetString("k", "a \"quoted\" 星");
        UserDataPrefs.SetString("k", null);
        UserDataPrefs.SetFloat("volume", 0.1f);
        UserDataPrefs.OnSave();
        Restart();
        // Setting null leaves the earlier text of "k" in place, and the number and the text don't
        // overwrite each other. GetFloat gives 0 and not the default 7, because the key exists.
        Assert.Equal(
            (5, "a \"quoted\" 星", 0, 0.1f),
            (UserDataPrefs.GetInt("k"), UserDataPrefs.GetString("k"), UserDataPrefs.GetFloat("k", 7), UserDataPrefs.GetFloat("volume")));
        // An existing key without a text still gives the default text, unlike the float above.
        Assert.Equal((7, "d", ""), (UserDataPrefs.GetInt("none", 7), UserDataPrefs.GetString("volume", "d"), GlobalData.LoginUserID));
    }

    /// <summary>
    /// In the cases that hold a readable "a", the file is rejected as a whole, so one wrong number,
    /// a cut end or a bad user ID discards the sound entries too.
    /// </summary>
    [Theory]
    [InlineData("""{"UserDataList":[{"Key":"a","StrVar":null,"IntVar":1.5,"FloatVar":0}]}""")]
    [InlineData("""{"UserDataList":[{"Key":"a","StrVar":null,"IntVar":1,"FloatVar":0},{"Key":"b","StrVar":"cut o""")]
    [InlineData("""{"UserDataList":[{"Key":"FX_LoginUserID","StrVar":"4z","IntVar":1,"FloatVar":0},{"Key":"a","StrVar":null,"IntVar":1,"FloatVar":0}]}""")]
    [InlineData("""{"UserDataList":1}""")]
    [InlineData("\0\0\0\0")]
    public void DamagedPreferencesAreSetAside(string damaged)
    {
        // Creates the file and its folder, which WriteAllText wouldn't do for the folder.
        UserDataPrefs.OnSave();
        File.WriteAllText(PreferencesPath, damaged);
        Restart();
        Assert.False(UserDataPrefs.HasKey("a"));
        Assert.Single(game.LogLines, line => line.Contains("UserData.txt.damaged"));
        UserDataPrefs.SetInt("a", 2);
        UserDataPrefs.OnSave();
        Restart();
        // The copy set aside must outlast a later save and restart, byte for byte the text that
        // was written.
        Assert.Equal((2, damaged), (UserDataPrefs.GetInt("a"), File.ReadAllText(PreferencesPath + ".damaged")));
    }

    [Fact]
    public void ManagersKeepTheirDataInTheFolderOfThePlayer()
    {
        Note.Text = "first";
        DataManagerPool.Instance.SaveData();
        GlobalData.LoginUserID = "42";
        GamePath.Instance.ReshMineGameDataPath();
        // The text is unchanged, but the folder is new, so it must be written there. The skip for
        // unchanged data applies to the third save, which is why the log line appears once.
        DataManagerPool.Instance.SaveData();
        Assert.Equal(File.ReadAllBytes(NotePath), File.ReadAllBytes(Path.Combine(game.DataFolder, "LocalFile", "Pavik_test", "42", "SavedNote.txt")));

        DataManagerPool.Instance.SaveData();
        Assert.Single(game.LogLines, line => line.Contains("[SavedNote]数据没有发生变化，不存储"));
        Assert.DoesNotContain(game.LogLines, line => line.Contains("first"));
        // An ID that would lead out of the game's folder yields an empty path.
        GlobalData.LoginUserID = "../43";
        GamePath.Instance.ReshMineGameDataPath();
        Assert.Empty(GamePath.Instance.MineGameDataPath);
    }

    [Fact]
    public void AFailedSaveLosesNothingAndIsTriedAgain()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The full disk is a device of Linux.");
        game.RunFrames();
        Save("old");
        // Writing to /dev/full fails for lack of space, so the link makes the save break off while
        // the temporary file is written.
        File.CreateSymbolicLink(AtomicFile.GetTemporaryPath(NotePath), "/dev/full");
        Save("new");
        Assert.Contains(game.Platform.Calls, call => call.StartsWith("showToast"));
        // The preferences still hold 0 as well: once the note fails, they aren't saved ahead of
        // it, and the two files stay in step.
        Assert.Equal(("old", 0), ReadSavedFiles());
        // The same text again must not be skipped as unchanged, since the failed attempt stored
        // nothing.
        Save("new");
        Assert.Equal(("new", 1), ReadSavedFiles());

        static void Save(string text)
        {
            UserDataPrefs.SetInt("isNew", text == "new" ? 1 : 0);
            Note.Text = text;
            GameBoot.SaveAll();
        }

        (string, int) ReadSavedFiles()
        {
            // Decrypts the file itself, because the model in memory would show the new text even
            // after a failed save.
            var text = Encoding.UTF8.GetString(XXTEAHelper.Decrypt(File.ReadAllBytes(NotePath), GameConst.LocalDataKey));
            return (text, File.ReadAllText(PreferencesPath).Contains("\"IntVar\":1") ? 1 : 0);
        }
    }

    [Fact]
    public void AFileLockedByAnotherProgramIsNotReplacedOrSeenAsMissing()
    {
        ILoginProcedure.accountType = AccountType.Account;
        Note.Text = "much";
        UserDataPrefs.SetInt("a", 1);
        UserDataPrefs.OnSave();
        DataManagerPool.Instance.SaveData();
        var versions = FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true);
        game.Platform.Calls.Clear();
        // The locks last for the restart alone. Both files can be written again afterwards, so
        // what protects them below is that they were not readable at load time.
        using (new FileStream(PreferencesPath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (new FileStream(NotePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Restart();

        ILoginProcedure.accountType = AccountType.Account;
        FileManager.Instance.ListenForUnreadableFiles();
        // One message for each of the two unreadable files.
        Assert.Equal(2, game.Platform.Calls.Count(call => call.StartsWith("showToast")));
        UserDataPrefs.SetInt("a", 2);
        UserDataPrefs.OnSave();
        foreach (var text in (string[])["empty record", "little"])
        {
            Note.Text = text;
            DataManagerPool.Instance.SaveData();
        }

        // An upload now would put a nearly empty note over the server's copy.
        Assert.Empty(HttpManager.Instance.LoginTransmitter!.PendingUploads);
        Restart();
        // The values from before the lock are back, so neither the 2 nor the two texts reached the
        // disk.
        Assert.Equal(("much", 1), (Note.Text, UserDataPrefs.GetInt("a")));
        Assert.Equal(versions, FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));
    }

    [Fact]
    public void DamagedDataIsKeptAndDoesNotReplaceTheServersCopy()
    {
        ILoginProcedure.accountType = AccountType.Account;
        Note.Text = "much";
        DataManagerPool.Instance.SaveData();
        Assert.Equal("much", HttpManager.Instance.LoginTransmitter!.PendingUploads["SavedNote"]);
        // Dropping the last four bytes leaves a file that can't be decrypted whole.
        var damaged = File.ReadAllBytes(NotePath)[..^4];
        File.WriteAllBytes(NotePath, damaged);

        Restart();
        ILoginProcedure.accountType = AccountType.Account;
        Assert.Equal(damaged, File.ReadAllBytes(NotePath + ".damaged"));
        Assert.Single(game.LogLines, line => line.Contains("SavedNote.txt.damaged"));
        DataManagerPool.Instance.SaveData();
        Note.Text = "empty record";
        DataManagerPool.Instance.SaveData();
        // Even a request by name doesn't upload the note after damage, and an unknown key is
        // passed over.
        DataManagerPool.Instance.UploadDataByKeys(["SavedNote", "unknown"]);
        Assert.Empty(HttpManager.Instance.LoginTransmitter!.PendingUploads);
        Assert.DoesNotContain("SavedNote", FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));

        // The block on uploads belongs to the player whose file was damaged; player 43 uploads as
        // usual.
        LogIn("43");
        Note.Text = "another player's";
        DataManagerPool.Instance.SaveData();
        Assert.Equal("another player's", HttpManager.Instance.LoginTransmitter!.PendingUploads["SavedNote"]);

        LogIn("");
        // Once the server's copy has arrived, there is nothing left to lose, and the next change
        // is uploaded again.
        DataManagerPool.Instance.OnReceiveServerData("SavedNote", "much");
        Note.Text += " more";
        DataManagerPool.Instance.SaveData();
        Assert.Equal("much more", HttpManager.Instance.LoginTransmitter!.PendingUploads["SavedNote"]);

        static void LogIn(string user)
        {
            // The path is derived from the ID and the note is read from that path, so the three
            // steps must keep this order.
            GlobalData.LoginUserID = user;
            GamePath.Instance.FindMineGamePath();
            Note.UpdataData(fromServer: false);
        }
    }

    [Fact]
    public void AnEmptyFileCountsAsDamaged()
    {
        ILoginProcedure.accountType = AccountType.Account;
        Note.Text = "much";
        DataManagerPool.Instance.SaveData();
        Assert.Contains("SavedNote", FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));
        // A file of length zero must not pass for a new player's missing file: it is set aside,
        // and the note's entry leaves the version record.
        File.WriteAllBytes(NotePath, []);
        Restart();
        Assert.True(File.Exists(NotePath + ".damaged"));
        Assert.DoesNotContain("SavedNote", FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));
    }

    [Fact]
    public void EndingTheProgramAtAnyMomentKeepsTheLastCompleteSave()
    {
        var random = new Random(1);
        var drafts = 0;
        for (var i = 0; i < 8; i++)
        {
            using var process = SavingProcess.Start(game.DataFolder);
            // Waits for the first number the process prints, so at least one save is complete
            // before the kill.
            var told = process.StandardOutput.ReadLine();
            Thread.Sleep(random.Next(30));
            // Waits up to a second for a temporary file, so that the kill is likely to hit a write
            // in progress.
            SpinWait.SpinUntil(() => HasUnfinishedWrites, 1000);
            process.Kill();
            // Lines printed before the kill are still in the pipe; the last one names the newest
            // save reported as complete.
            while (process.StandardOutput.ReadLine() is { } line)
                told = line;
            // Counted before Restart, which removes the leftovers, as the last check of the loop
            // demands.
            drafts += HasUnfinishedWrites ? 1 : 0;

            Restart();
            ILoginProcedure.accountType = AccountType.Account;
            var (complete, number) = (int.Parse(told!), UserDataPrefs.GetInt(SavingProcess.PrefsKey));
            // The process may die after a save but before reporting it: if 7 was the last number
            // told, 7 and 8 are both right. The long texts and the version must then match that
            // same number, which rules out a mix of two saves.
            Assert.InRange(number, complete, complete + 1);
            Assert.Equal(SavingProcess.CreateLongText(number), UserDataPrefs.GetString(SavingProcess.PrefsKey));
            Assert.Equal(SavingProcess.CreateLongText(number), Note.Text);
            Assert.Contains($"\"versionNumber\":{number - 1},", FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));
            Assert.False(HasUnfinishedWrites);
        }

        // Without a kill during a write, the loop would have proved nothing about broken saves.
        Assert.True(drafts > 0, "No end came in the middle of a save.");
    }

    [Fact]
    public void ClearedPlayerDataIsNotWrittenBack()
    {
        GlobalData.LoginUserID = "42";
        GamePath.Instance.FindMineGamePath();
        Note.Text = "secret";
        DataManagerPool.Instance.SaveData();
        UserDataPrefs.OnSave();
        FileCryptoHelper.ClearLocalData();
        // Releasing the pool and saving the preferences are moments at which data still in memory
        // could bring the deleted files back.
        DataManagerPool.Instance.OnRelease();
        UserDataPrefs.OnSave();
        Assert.Empty(Directory.GetFiles(game.DataFolder, "*", SearchOption.AllDirectories));
        Assert.Empty(GlobalData.LoginUserID);
    }

    internal static void SetUpStorage(string server = "")
    {
        AppSetting.MineGameName = "Pavik_test";
        Utility.AssemblyUtility.GameModuleName = typeof(SavedNote).Assembly.GetName().Name!;
        // The preferences come first because they hold the login ID, from which the path is built;
        // the pool comes last because its models are read from that path.
        UserDataPrefs.OnInit();
        GamePath.Instance.FindMineGamePath();
        HttpManager.Instance.Init(server, null);
        DataManagerPool.Instance.OnInit();
    }

    private void Restart()
    {
        game.Restart();
        SetUpStorage();
    }
}
