/*
 * Checks how FileManager lists, writes, copies and moves files, and how FilePathHelper splits
 * paths. The tests work in GameRun's data folder through GetPath, and GetRelativePaths turns
 * results into one sorted text for comparison.
 */
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class FileManagerTests : IDisposable
{
    private readonly GameRun game = new();

    private static FileManager FileManager => FileManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void FilesAreListedByTheirEndings()
    {
        foreach (var name in (string[])["b.txt", "a.TXT", "c.old.txt", "plain", "inner/d.txt"])
            FileManager.SaveFile(GetPath(name), name);
        // GetSubFiles stays in the top folder and respects case, so a.TXT is missing here and
        // turns up in the next result.
        Assert.Equal("b.txt c.old.txt", GetRelativePaths(FileManager.GetSubFiles(game.DataFolder, "txt")));
        Assert.Equal("a.TXT plain", GetRelativePaths(FileManager.GetSubFilesExcept(game.DataFolder, "txt")));
        // GetAllFiles also enters subfolders and ignores case. An empty ending matches all files,
        // even one without an ending.
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt", GetRelativePaths(FileManager.GetAllFiles(game.DataFolder, "TXT")));
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt plain", GetRelativePaths(FileManager.GetAllFiles(game.DataFolder, "")));
        Assert.Equal("plain", GetRelativePaths(FileManager.GetAllFilesExceptList(game.DataFolder, ["Txt"])));
        // A missing folder gives an empty list from one method and null from the other.
        Assert.Equal((0, null), (FileManager.GetSubFiles(GetPath("none"), "txt").Count, FileManager.GetAllFiles(GetPath("none"), "txt")));
        // GetExName returns null for a path without a folder, even though it has an ending.
        Assert.Equal(
            ("txt", "c.old.txt", null),
            (FilePathHelper.GetExName("x/c.old.txt"), FilePathHelper.GetFileName("x/c.old.txt"), FilePathHelper.GetExName("bare.txt")));
    }

    [Fact]
    public void CopyAndMoveOverwriteFilesAndCreateFolders()
    {
        FileManager.SaveAllLines(GetPath("a"), ["one", "two"]);
        // SaveLine appends, so "three" follows the two lines.
        FileManager.SaveLine(GetPath("a"), "three");
        FileManager.CopyFile(GetPath("a"), GetPath("in/b"));
        FileManager.SaveFile(GetPath("c"), "old");
        FileManager.MoveFile(GetPath("in/b"), GetPath("c"));
        // Copying a missing file leaves the target untouched, or the lines read below would be
        // gone.
        FileManager.CopyFile(GetPath("none"), GetPath("c"));
        FileManager.MoveFolder(GetPath("in"), GetPath("deep/er"));
        Assert.Equal(["one", "two", "three"], FileManager.ReadAllLines(GetPath("c"))!);
        // The folder "deep" still contains "er", but a folder holding only empty folders counts as
        // empty.
        Assert.True(FileManager.IsDirectoryExists(GetPath("deep/er")) && FileManager.RemoveEmptyDirectory(GetPath("deep")));
        Assert.False(FileManager.SaveFile("relative", "text"));
    }

    private string GetPath(string name) => Path.Combine(game.DataFolder, name);

    /// <summary>
    /// The extra 1 removes the slash after the folder. Ordinal sorting makes the text independent
    /// of the order in which the file system lists files.
    /// </summary>
    private string GetRelativePaths(IEnumerable<string>? paths)
        => string.Join(' ', paths!.Select(path => path[(StringTools.ChangePathFormat(game.DataFolder).Length + 1)..]).Order(StringComparer.Ordinal));
}
