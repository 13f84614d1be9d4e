/*
 * Checks global settings, the settings shipped in the content folder and the treatment of asset
 * bundles. Each test gets a GameRun with its own temporary content folder and loaded preferences,
 * so it can place files there before the code under test reads them. The loaders of keywords and
 * project settings are routines, which need a host component in the scene and some frames to
 * finish.
 */
using System.Text;

namespace Pavik.Game.Tests;

public sealed class SettingTests : IDisposable
{
    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun game;

    public SettingTests()
    {
        game = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
        UserDataPrefs.OnInit();
    }

    public void Dispose()
    {
        // The game goes first, so that it no longer uses the folder when that is deleted.
        game.Dispose();
        Directory.Delete(contentFolder, recursive: true);
    }

    [Fact]
    public void ANewDayIsReportedOnce()
    {
        var told = new List<string>();
        MsgDispatcher.AddEventListener(GlobalEventType.GameEnterNewDay, args => told.Add(string.Join(' ', args!)));
        // The first call meets the starting day and reports nothing. The second finds day 1 and
        // sends "1 0", and the third finds the day already known.
        GlobalData.CheckNewDay();
        game.Platform.Answers["getDaysByFirstLaunch"] = 1;
        GlobalData.CheckNewDay();
        GlobalData.CheckNewDay();
        Assert.Equal(["1 0"], told);
    }

    [Fact]
    public void DebugSwitchesAreOffInARelease()
    {
        GlobalData.JumpVideo = true;
        GlobalData.LoginUserID = "42";
        GlobalData.IsSynLocalData = 1;
        Assert.Equal(
            (true, "42", 1, 1f, -1),
            (GlobalData.JumpVideo, GlobalData.LoginUserID, GlobalData.IsSynLocalData, GlobalData.MusicGameVolume, GlobalData.LastShowEvaluateUIDay));
        // The stored value stays true, but a release reads the switch as off.
        AppSetting.IsVersionPackage = true;
        Assert.False(GlobalData.JumpVideo);
    }

    [Fact]
    public void ShippedFilesDetermineTheContentFolderAndLanguages()
    {
        AppSetting.MineGameName = "Pavik_test";
        Assert.EndsWith("/Pavik_test/", AppSetting.StreamingAssetsPath);
        Directory.CreateDirectory(Path.GetDirectoryName(KeywordEncryption.KeywordFilePath)!);
        // The first line for this game counts and its keyword is trimmed, so " x7 " becomes the
        // folder x7 and "second" is ignored.
        FileManager.Instance.SaveFileByEncrypt(KeywordEncryption.KeywordFilePath, "a|b|c\nPavik_test| x7 \nPavik_test|second\n");
        // The number 5 has bits 0 and 2 set and reads as ZH_CN with EN; the default 2 reads as EN.
        File.WriteAllText(Path.Combine(contentFolder, "ProjectSetting.json"), """{"langLibrary":5,"defaultLang":2}""");
        var host = new SceneObject("host").AddComponent<Outlets>();
        host.StartRoutine(KeywordEncryption.LoadKeywords());
        host.StartRoutine(AppSetting.LoadProjectSetting());
        game.RunFrames(10);
        Assert.EndsWith("/x7/", AppSetting.StreamingAssetsPath);
        Assert.True(AppSetting.PSetting!.VerifyLangValue());
        Assert.Equal((ELangType.EN, LocalELangLibrary.ZH_CN | LocalELangLibrary.EN), (AppSetting.PSetting.DefaultLang, AppSetting.PSetting.LangLibrary));
    }

    /// <summary>
    /// An empty set of languages is refused, and so is 32767, while -1, which has each bit set, is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData(14, -1, true)]
    [InlineData(15, 1, false)]
    [InlineData(0, 0, false)]
    [InlineData(0, 32767, false)]
    public void LanguagesOfTheProjectAreVerified(int defaultLang, int langLibrary, bool isGood)
        => Assert.Equal(isGood, new ProjectSetting { defaultLang = defaultLang, langLibrary = langLibrary }.VerifyLangValue());

    [Fact]
    public void BundlesGetADummyHeaderAndConfigBundlesAreEncrypted()
    {
        var (path, bundle) = (Path.Combine(game.DataFolder, "bundle"), Encoding.ASCII.GetBytes(new string('x', 1000)));
        File.WriteAllBytes(path, bundle);
        FileManager.Instance.EncryptAssetBundle("ui/shop", path, "");
        // A header of 512 bytes precedes the 1000 bytes of content, which stay readable in this
        // bundle.
        Assert.Equal(1512, FileManager.Instance.GetFileSize(path));
        Assert.Equal(bundle, File.ReadAllBytes(path)[512..]);
        FileManager.Instance.EncryptAssetBundle("data/config", path, "key");
        // Cutting 512 bytes once restores the content, so the second call encrypted the file
        // without adding another header.
        Assert.Equal(bundle, FileCryptoHelper.DecryptBytes(File.ReadAllBytes(path), "key")[512..]);
    }
}
