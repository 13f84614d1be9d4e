/*
 * Checks how SavedFiles keeps groups of files whole across blocked targets, failed writes and
 * restarts of the engine. The tests prepare the disk directly, save through SaveAtomically or
 * WriteInBackground, and mostly call Restart, which ends the current TestRun and starts another on
 * the same data folder. Results are then read back through SavedFiles or listed straight from the
 * disk. A directory placed where a file should go makes a replacement fail until the test deletes
 * it.
 */
using System.Text;

namespace Pavik.Engine.Tests;

public sealed class SavedFilesTests : IDisposable
{
    /// <summary>
    /// The data folder lies one level below this one, so a path such as "../outside" leaves the
    /// data folder but is still deleted with the test.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("pavik").FullName;
    private TestRun run;

    public SavedFilesTests() => run = CreateRun();

    private static SavedFiles SavedFiles => Runtime.Current.SavedFiles;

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
            WriteFileDirectly(name, "");
        Directory.CreateSymbolicLink(GetPath("link"), GetPath("../outside"));
        Directory.CreateSymbolicLink(GetPath("LocalFile/link"), GetPath("../outside"));

        // A valid list names only unfinished files in the game's own folders. Each of these lists also names something else.
        WriteFileDirectly("record.0123abcd.temp", "unfinished");
        WriteFileDirectly("LocalFile/deep/record.0123abcd.temp", "unfinished");
        var lists = foreign.Where(static name => name.EndsWith(".save") && name != "empty.save");
        // Zip pairs these in order with the six lists that remain without empty.save, and would
        // silently drop a seventh. The name with a null character is only written as text into a
        // list, because GetPath would throw on it.
        string[] strangers =
        [
            "photo.png.jpg.jpeg.tiff", "photo.png.jpg.jpeg.tiff", "deep/record.0123abcd.temp", "LocalFile/link/record.0123abcd.temp",
            "../outside/record.0123abcd.temp", "\0.0123abcd.temp",
        ];
        foreach (var (list, stranger) in lists.Zip(strangers))
            WriteFileDirectly(list, $"record.0123abcd.temp\n{stranger}");

        Restart();
        // The two unfinished files written above are missing from foreign, so this also requires
        // that the restart removed them.
        Assert.Equal(foreign.Order(), GetRelativeFilePaths(GetPath("..")).Order());
        Assert.Empty(run.LoggedTexts);
    }

    [Fact]
    public void AFileThatCannotBeReplacedDoesNotBlockOtherFiles()
    {
        Directory.CreateDirectory(GetPath("LocalFile/inTheWay"));
        SaveAtomically("first", "LocalFile/inTheWay", "LocalFile/other");
        SaveAtomically("second", "LocalFile/inTheWay", "LocalFile/other");
        SaveAtomically("third", "LocalFile/other", "last");
        SaveAtomically("fourth", "last");
        Restart();
        Assert.Equal(("third", "fourth", null), (ReadSavedText("LocalFile/other"), ReadSavedText("last"), ReadSavedText("LocalFile/inTheWay")));
        Assert.Equal((true, false), (SavedFiles.IsUnreadable(GetPath("LocalFile/inTheWay")), SavedFiles.IsUnreadable(GetPath("last"))));
        // The blocked name now counts as unreadable, so SaveAtomically expects Write to return
        // false for it and true for the other file. That is why "second" and not "fifth" appears
        // there once the directory is gone.
        SaveAtomically("fifth", "LocalFile/inTheWay", "LocalFile/other");

        Directory.Delete(GetPath("LocalFile/inTheWay"));
        Restart();
        Assert.Equal(("second", "fifth"), (ReadSavedText("LocalFile/inTheWay"), ReadSavedText("LocalFile/other")));
        // Ordinal order puts the capital L before the small l. The exact list also shows that no
        // temporary file or list is left over.
        Assert.Equal(["LocalFile/inTheWay", "LocalFile/other", "last"], GetRelativeFilePaths(GetPath("")).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void ABlockedFileEndsUpWithItsLatestContent()
    {
        Directory.CreateDirectory(GetPath("inTheWay"));
        SaveAtomically("first", "inTheWay", "other");
        Restart();
        SaveAtomically("second", "inTheWay");
        SaveAtomically("third", "inTheWay");
        // Three saves have now targeted the blocked name, and the last one must win.
        Directory.Delete(GetPath("inTheWay"));
        Restart();
        Assert.Equal(("third", "first"), (ReadSavedText("inTheWay"), ReadSavedText("other")));
    }

    [Fact]
    public void AFailedSaveDoesNotLoseAnEarlierUnfinishedSave()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The full disk is a device of Linux.");
        Directory.CreateDirectory(GetPath("inTheWay"));
        SaveAtomically("first", "inTheWay", "other");
        // Writing to /dev/full fails as on a full disk. The link sits where the save puts its
        // temporary file, so the group fails on "full" and must leave the texts of the first save
        // in force.
        File.CreateSymbolicLink(AtomicFile.GetTemporaryPath(GetPath("full")), "/dev/full");
        Assert.Throws<IOException>(() => SaveAtomically("second", "inTheWay", "other", "full"));
        Directory.Delete(GetPath("inTheWay"));
        Restart();
        Assert.Equal(("first", "first", null), (ReadSavedText("inTheWay"), ReadSavedText("other"), ReadSavedText("full")));
    }

    [Fact]
    public void BackgroundSavesAreReadableAtOnceAndRetriedAfterAFailure()
    {
        Exception? failure = null;
        SaveInBackground("first", "record", "other");
        // No frame has run yet, so this must return the new content even if it has not reached the
        // disk.
        Assert.Equal("first", ReadSavedText("record"));
        SaveAtomically("second", "record");
        run.RunFrames(2);
        Assert.Equal(("second", "first", null), (ReadSavedText("record"), ReadSavedText("other"), failure));

        // This save must fail, because "other" is a file and not a folder.
        SaveInBackground("third", "record", "other/below");
        run.RunFrames(2);
        Assert.NotNull(failure);
        // Reads the disk without SavedFiles, to show that the failed group did not replace even
        // the file that could be replaced.
        Assert.Equal("second", File.ReadAllText(GetPath("record")));
        // Now "other" can become a folder, so the failed group must be complete once the restart
        // is over.
        File.Delete(GetPath("other"));
        SaveAtomically("fourth", "last");
        Restart();
        Assert.Equal(("third", "third", "fourth"), (ReadSavedText("record"), ReadSavedText("other/below"), ReadSavedText("last")));

        void SaveInBackground(string text, params string[] names) => SavedFiles.WriteInBackground(() =>
        {
            foreach (var name in names)
                SavedFiles.Write(GetPath(name), Encoding.UTF8.GetBytes(text));
        }, thrown => failure = thrown);
    }

    [Fact]
    public void FilesBehindASymbolicLinkAreSavedToo()
    {
        Directory.CreateDirectory(GetPath("../outside"));
        Directory.CreateSymbolicLink(GetPath("LocalFile"), GetPath("../outside"));
        SaveAtomically("first", "LocalFile/one", "LocalFile/two", "three", "four");
        // The search skips the link itself, so files behind it are listed once, under their real
        // place.
        Assert.Equal(["../outside/one", "../outside/two", "four", "three"], GetRelativeFilePaths(GetPath("..")).Order(StringComparer.Ordinal));
    }

    private string GetPath(string name) => Path.GetFullPath(Path.Combine(folder, "data", name));

    private void WriteFileDirectly(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(GetPath(name))!);
        File.WriteAllText(GetPath(name), text);
    }

    private void SaveAtomically(string text, params string[] names) => SavedFiles.WriteAtomically(() =>
    {
        foreach (var name in names)
            Assert.Equal(!SavedFiles.IsUnreadable(GetPath(name)), SavedFiles.Write(GetPath(name), Encoding.UTF8.GetBytes(text)));
    });

    private string? ReadSavedText(string name) => SavedFiles.Read(GetPath(name)) is { } content ? Encoding.UTF8.GetString(content) : null;

    /// <summary>Returns the paths of all files in a folder, relative to the data folder. Files behind links are left out.</summary>
    private IEnumerable<string> GetRelativeFilePaths(string place)
        => Directory.EnumerateFiles(place, "*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint })
            .Select(file => Path.GetRelativePath(GetPath(""), file).Replace('\\', '/'));

    private void Restart()
    {
        // The old run has to end first, so that two runs never work on the same data folder at
        // once.
        run.Dispose();
        run = CreateRun();
    }

    private TestRun CreateRun()
    {
        Directory.CreateDirectory(GetPath(""));
        return new TestRun(new RuntimeOptions { DataFolder = GetPath("") });
    }
}
