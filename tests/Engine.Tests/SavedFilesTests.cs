using System.Text;

namespace Pavik.Engine.Tests;

public sealed class SavedFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;
    private TestRun run;

    public SavedFilesTests() => run = NewRun();

    private static SavedFiles Saved => Runtime.Current.SavedFiles;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void OnlyTheGamesOwnFilesAreTouched()
    {
        string[] foreign =
        [
            "report.temp", "report.1234567.temp", "deep/record.0123abcd.temp", "LocalFile/deep/report.temp",
            "../outside/record.0123abcd.temp", "photo.png.jpg.jpeg.tiff",
            "list.save", "empty.save", "00000000.save", "11111111.save", "22222222.save", "33333333.save", "44444444.save",
        ];
        foreach (var name in foreign)
            Put(name, "");
        Directory.CreateSymbolicLink(PathOf("link"), PathOf("../outside"));
        Directory.CreateSymbolicLink(PathOf("LocalFile/link"), PathOf("../outside"));

        // A valid list names only unfinished files in the game's own folders. Each of these lists also names something else.
        Put("record.0123abcd.temp", "unfinished");
        Put("LocalFile/deep/record.0123abcd.temp", "unfinished");
        var lists = foreign.Where(static name => name.EndsWith(".save") && name != "empty.save");
        string[] strangers =
        [
            "photo.png.jpg.jpeg.tiff", "photo.png.jpg.jpeg.tiff", "deep/record.0123abcd.temp", "LocalFile/link/record.0123abcd.temp",
            "../outside/record.0123abcd.temp", "\0.0123abcd.temp",
        ];
        foreach (var (list, stranger) in lists.Zip(strangers))
            Put(list, $"record.0123abcd.temp\n{stranger}");

        Restart();
        Assert.Equal(foreign.Order(), FilesIn(PathOf("..")).Order());
        Assert.Empty(run.Logged);
    }

    [Fact]
    public void AFileThatCannotBeReplacedDoesNotBlockOtherFiles()
    {
        Directory.CreateDirectory(PathOf("LocalFile/inTheWay"));
        Save("first", "LocalFile/inTheWay", "LocalFile/other");
        Save("second", "LocalFile/inTheWay", "LocalFile/other");
        Save("third", "LocalFile/other", "last");
        Save("fourth", "last");
        Restart();
        Assert.Equal(("third", "fourth", null), (Read("LocalFile/other"), Read("last"), Read("LocalFile/inTheWay")));
        Assert.Equal((true, false), (Saved.IsUnreadable(PathOf("LocalFile/inTheWay")), Saved.IsUnreadable(PathOf("last"))));
        Save("fifth", "LocalFile/inTheWay", "LocalFile/other");

        Directory.Delete(PathOf("LocalFile/inTheWay"));
        Restart();
        Assert.Equal(("second", "fifth"), (Read("LocalFile/inTheWay"), Read("LocalFile/other")));
        Assert.Equal(["LocalFile/inTheWay", "LocalFile/other", "last"], FilesIn(PathOf("")).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void ABlockedFileEndsUpWithItsLatestContent()
    {
        Directory.CreateDirectory(PathOf("inTheWay"));
        Save("first", "inTheWay", "other");
        Restart();
        Save("second", "inTheWay");
        Save("third", "inTheWay");
        Directory.Delete(PathOf("inTheWay"));
        Restart();
        Assert.Equal(("third", "first"), (Read("inTheWay"), Read("other")));
    }

    [Fact]
    public void AFailedSaveDoesNotLoseAnEarlierUnfinishedSave()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The full disk is a device of Linux.");
        Directory.CreateDirectory(PathOf("inTheWay"));
        Save("first", "inTheWay", "other");
        File.CreateSymbolicLink(AtomicFile.GetDraftPath(PathOf("full")), "/dev/full");
        Assert.Throws<IOException>(() => Save("second", "inTheWay", "other", "full"));
        Directory.Delete(PathOf("inTheWay"));
        Restart();
        Assert.Equal(("first", "first", null), (Read("inTheWay"), Read("other"), Read("full")));
    }

    [Fact]
    public void BackgroundSavesAreReadableAtOnceAndRetriedAfterAFailure()
    {
        Exception? failure = null;
        SaveSoon("first", "record", "other");
        Assert.Equal("first", Read("record"));
        Save("second", "record");
        run.Frame(2);
        Assert.Equal(("second", "first", null), (Read("record"), Read("other"), failure));

        // This save must fail, because "other" is a file and not a folder.
        SaveSoon("third", "record", "other/below");
        run.Frame(2);
        Assert.NotNull(failure);
        Assert.Equal("second", File.ReadAllText(PathOf("record")));
        File.Delete(PathOf("other"));
        Save("fourth", "last");
        Restart();
        Assert.Equal(("third", "third", "fourth"), (Read("record"), Read("other/below"), Read("last")));

        void SaveSoon(string text, params string[] names) => Saved.WriteInBackground(() =>
        {
            foreach (var name in names)
                Saved.Write(PathOf(name), Encoding.UTF8.GetBytes(text));
        }, thrown => failure = thrown);
    }

    [Fact]
    public void FilesBehindASymbolicLinkAreSavedToo()
    {
        Directory.CreateDirectory(PathOf("../outside"));
        Directory.CreateSymbolicLink(PathOf("LocalFile"), PathOf("../outside"));
        Save("first", "LocalFile/one", "LocalFile/two", "three", "four");
        Assert.Equal(["../outside/one", "../outside/two", "four", "three"], FilesIn(PathOf("..")).Order(StringComparer.Ordinal));
    }

    private string PathOf(string name) => Path.GetFullPath(Path.Combine(folder, "data", name));

    private void Put(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!);
        File.WriteAllText(PathOf(name), text);
    }

    private void Save(string text, params string[] names) => Saved.WriteAtomically(() =>
    {
        foreach (var name in names)
            Assert.Equal(!Saved.IsUnreadable(PathOf(name)), Saved.Write(PathOf(name), Encoding.UTF8.GetBytes(text)));
    });

    private string? Read(string name) => Saved.Read(PathOf(name)) is { } content ? Encoding.UTF8.GetString(content) : null;

    /// <summary>Returns the paths of all files in a folder, relative to the data folder. Files behind links are left out.</summary>
    private IEnumerable<string> FilesIn(string place)
        => Directory.EnumerateFiles(place, "*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint })
            .Select(file => Path.GetRelativePath(PathOf(""), file).Replace('\\', '/'));

    private void Restart()
    {
        run.Dispose();
        run = NewRun();
    }

    private TestRun NewRun()
    {
        Directory.CreateDirectory(PathOf(""));
        return new TestRun(new RuntimeOptions { DataFolder = PathOf("") });
    }
}
