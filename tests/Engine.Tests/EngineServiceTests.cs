/*
 * Checks the engine's services around the disk, the clock and the loaded types: preferences, saved
 * files, file lookup, device id, wall clock and type catalogue. Each test works in a temporary
 * folder of its own, with a "data" folder and, where needed, a "content" folder below it. Restart
 * ends the run and starts another over the same folders, so that only what reached the disk can
 * survive. Tests that replace the run dispose the old one first, as Preferences and
 * Runtime.Current are reached statically.
 */
using System.Text;

namespace Pavik.Engine.Tests;

public sealed class EngineServiceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;
    private TestRun run;

    public EngineServiceTests() => run = CreateRun();

    public void Dispose()
    {
        // The run ends before its folder is deleted, so that it no longer uses the files in it.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void PreferencesOutliveTheRun()
    {
        Preferences.Set("level", 7);
        Preferences.Set("volume", 0.1f);
        Preferences.Set("name", "星 \"é\"");
        Restart();
        Assert.Equal(
            (7, 7f, 0.1f, "星 \"é\""),
            (Preferences.GetInt("level"), Preferences.GetFloat("level"), Preferences.GetFloat("volume"), Preferences.GetText("name")));
        // A missing name and a value of another kind both give the fallback: "level" is a number,
        // so it is not read as text.
        Assert.Equal((3, "none"), (Preferences.GetInt("none", 3), Preferences.GetText("level", "none")));
    }

    [Theory]
    [InlineData("""{"Numbers":{"level":7""")]
    [InlineData("""{"Texts":{"name":"Falÿcon"}}""")]
    [InlineData("")]
    public void DamagedPreferencesAreSetAside(string damaged)
    {
        // Latin-1 writes one byte for each of these characters, so ÿ becomes 0xFF, which cannot
        // occur in UTF-8. The run already exists here, so the test also relies on the preferences
        // being read only when they are first used.
        File.WriteAllBytes(GetPath("Preferences.json"), Encoding.Latin1.GetBytes(damaged));
        Assert.Equal(1, Preferences.GetInt("level", 1));
        Assert.Single(run.LoggedTexts, line => line.Contains("Preferences.json' is damaged"));
        Preferences.Set("level", 2);
        Restart();
        Assert.Equal(2, Preferences.GetInt("level"));
        Assert.Equal(damaged, File.ReadAllText(GetPath("Preferences.json.damaged"), Encoding.Latin1));
    }

    [Fact]
    public void AFileThatAnotherProgramHoldsStaysAsItIs()
    {
        Preferences.Set("level", 7);
        var id = Runtime.Current.Device.Id;
        run.Dispose();
        using (OpenExclusively("Preferences.json"))
        using (OpenExclusively("DeviceId.txt"))
        {
            run = CreateRun();
            Assert.Equal(1, Preferences.GetInt("level", 1));
            Assert.Equal(32, Runtime.Current.Device.Id.Length);
        }

        Assert.Equal(2, run.LoggedTexts.Count(line => line.Contains("cannot read")));
        // The files are free again, but this run could not read them. Saving now must not replace
        // the stored 7 with what this run knows.
        Preferences.Set("level", 1);
        Restart();
        Assert.Equal((7, id), (Preferences.GetInt("level"), Runtime.Current.Device.Id));

        run.Dispose();
        var hold = OpenExclusively("Preferences.json");
        // Frees the file after 200 ms, so the new run has to wait or try again until it gets the
        // real value.
        using var release = new Timer(_ => hold.Dispose(), null, 200, Timeout.Infinite);
        run = CreateRun();
        Assert.Equal(7, Preferences.GetInt("level"));

        FileStream OpenExclusively(string name) => new(GetPath(name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public void AnUnfinishedSaveIsCompletedAtTheNextStart()
    {
        // A folder with the name of the target keeps the first file from being put in place. Both
        // writes still report success, and the next start has to finish them.
        Directory.CreateDirectory(GetPath("inTheWay"));
        Runtime.Current.SavedFiles.WriteAtomically(() =>
        {
            Assert.True(DataFiles.Write("inTheWay", "first"u8));
            Assert.True(DataFiles.Write("other", "second"u8));
        });
        Directory.Delete(GetPath("inTheWay"));
        Restart();
        Assert.Equal(("first", "second"), (File.ReadAllText(GetPath("inTheWay")), File.ReadAllText(GetPath("other"))));
        // Only the two targets may be left, with no helper file of the save.
        Assert.Equal(2, Directory.GetFiles(GetPath("")).Length);
    }

    [Theory]
    [InlineData("list.txt", true)]
    [InlineData("sub/list.txt", true)]
    [InlineData("{0}/content/list.txt", true)]
    [InlineData("{0}/data/sub/../saved.txt", true)]
    [InlineData("file://{0}/content/list.txt", true)]
    [InlineData("file:///{0}/content/list.txt", true)]
    [InlineData("FILE://{0}/content/star%20%23%E6%98%9F.txt", true)]
    [InlineData("{0}/content/star #星.txt", true)]
    [InlineData("missing.txt", false)]
    [InlineData("../secret.txt", false)]
    [InlineData("{0}/secret.txt", false)]
    [InlineData("file://{0}/secret.txt", false)]
    [InlineData("{0}/content/../secret.txt", false)]
    [InlineData("{0}/content-of-others/secret.txt", false)]
    public void FilesOutsideTheGamesFoldersCannotBeRead(string name, bool isFound)
    {
        // The secret files do exist, so a failed lookup is due to where they lie.
        // "content-of-others" begins like the content folder, which a plain comparison of prefixes
        // would accept.
        string[] files =
        [
            "content/list.txt", "content/star #星.txt", "content/sub/list.txt", "data/saved.txt", "secret.txt", "content-of-others/secret.txt",
        ];
        foreach (var file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, file))!);
            File.WriteAllText(Path.Combine(folder, file), "text");
        }

        name = string.Format(name, folder);
        Assert.Equal(isFound, DataFiles.FindPath(name) is not null);
        var request = new WebRequest(name).Start();
        // Even a request for a local file finishes only in a later frame, whether the file is
        // found or not.
        Assert.False(request.IsDone);
        run.RunFrames();
        Assert.Equal(isFound ? (true, "text", 200) : (true, "", 404), (request.IsDone, request.ResponseText, request.StatusCode));
    }

    [Fact]
    public void AWholeDriveCanBeTheContentFolder()
    {
        File.WriteAllText(GetPath("saved.txt"), "text");
        run.Dispose();
        // A root path already ends with a separator, unlike the other folders, so a check that
        // appends one would find nothing below it.
        run = new TestRun(new RuntimeOptions { ContentFolder = Path.GetPathRoot(folder)! });
        Assert.Equal(GetPath("saved.txt"), DataFiles.FindPath(GetPath("saved.txt")));
    }

    [Fact]
    public void OnlyTheDataFolderIsWritten()
    {
        Assert.False(DataFiles.Write("../content/new.txt", "text"u8));
        Assert.True(DataFiles.Write("deep/new.txt", "text"u8));
        Assert.Equal("text", Encoding.UTF8.GetString(DataFiles.Read("deep/new.txt")!));
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "data", "deep")));
    }

    [Fact]
    public void TheDeviceKeepsItsId()
    {
        var id = Runtime.Current.Device.Id;
        Assert.Equal(32, id.Length);
        Restart();
        Assert.Equal(id, Runtime.Current.Device.Id);

        // The new id must differ, although the random seed is the same.
        File.Delete(GetPath("DeviceId.txt"));
        Restart();
        Assert.NotEqual(id, Runtime.Current.Device.Id);
    }

    /// <summary>
    /// The cases are an empty file, an id that is one character short, and one of the right length
    /// whose last character is no hex digit.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("0123456789abcdef0123456789abcde")]
    [InlineData("0123456789abcdef0123456789abcdeÿ")]
    public void ADamagedDeviceIdIsSetAside(string damaged)
    {
        File.WriteAllText(GetPath("DeviceId.txt"), damaged, Encoding.Latin1);
        var id = Runtime.Current.Device.Id;
        Assert.Equal((32, damaged), (id.Length, File.ReadAllText(GetPath("DeviceId.txt.damaged"), Encoding.Latin1)));
        Restart();
        Assert.Equal(id, Runtime.Current.Device.Id);
    }

    [Fact]
    public void TheWallClockGoesOnFromWhereItIsSet()
    {
        Runtime.Current.Device.UtcNow = new DateTime(2026, 3, 31, 15, 59, 59);
        // 15:59:59 in UTC is 23:59:59 in this zone. The 61 frames have to last at least a second,
        // so the local day turns to 1 while it is still the 31st in UTC.
        Runtime.Current.Device.LocalTimeZone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), null, null);
        Assert.Equal(31, Time.LocalNow.Day);
        run.RunFrames(61);
        Assert.Equal((1, 31), (Time.LocalNow.Day, Time.UtcNow.Day));
    }

    [Fact]
    public void TheCatalogueFindsTypesInAFixedOrder()
    {
        var types = TypeCatalogue.Of(typeof(EngineServiceTests).Assembly);
        // BShape is declared first, so the expected order is not that of declaration. The abstract
        // base itself is left out.
        Assert.Equal([typeof(AShape), typeof(BShape)], types.FindTypesDerivedFrom<Shape>());
        Assert.Equal([typeof(BShape)], types.FindTypesWithAttribute<MarkAttribute>());
    }

    private string GetPath(string name) => Path.Combine(folder, "data", name);

    private void Restart()
    {
        run.Dispose();
        run = CreateRun();
    }

    private TestRun CreateRun()
    {
        Directory.CreateDirectory(Path.Combine(folder, "data"));
        return new TestRun(new RuntimeOptions { ContentFolder = Path.Combine(folder, "content"), DataFolder = Path.Combine(folder, "data") });
    }

    private abstract class Shape;

    [Mark]
    private sealed class BShape : Shape;

    private sealed class AShape : Shape;

    private sealed class MarkAttribute : Attribute;
}
