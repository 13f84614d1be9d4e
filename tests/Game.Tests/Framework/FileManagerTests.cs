using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class FileManagerTests : IDisposable
{
    private readonly GameRun run = new();

    private static FileManager Files => FileManager.Instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void FilesAreListedByTheirEndings()
    {
        foreach (var name in (string[])["b.txt", "a.TXT", "c.old.txt", "plain", "inner/d.txt"])
            Files.SaveFile(GetPath(name), name);
        Assert.Equal("b.txt c.old.txt", GetRelativePaths(Files.GetSubFiles(run.DataFolder, "txt")));
        Assert.Equal("a.TXT plain", GetRelativePaths(Files.GetSubFilesExcept(run.DataFolder, "txt")));
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt", GetRelativePaths(Files.GetAllFiles(run.DataFolder, "TXT")));
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt plain", GetRelativePaths(Files.GetAllFiles(run.DataFolder, "")));
        Assert.Equal("plain", GetRelativePaths(Files.GetAllFilesExceptList(run.DataFolder, ["Txt"])));
        Assert.Equal((0, null), (Files.GetSubFiles(GetPath("none"), "txt").Count, Files.GetAllFiles(GetPath("none"), "txt")));
        Assert.Equal(
            ("txt", "c.old.txt", null),
            (FilePathHelper.GetExName("x/c.old.txt"), FilePathHelper.GetFileName("x/c.old.txt"), FilePathHelper.GetExName("bare.txt")));
    }

    [Fact]
    public void CopyAndMoveOverwriteFilesAndCreateFolders()
    {
        Files.SaveAllLines(GetPath("a"), ["one", "two"]);
        Files.SaveLine(GetPath("a"), "three");
        Files.CopyFile(GetPath("a"), GetPath("in/b"));
        Files.SaveFile(GetPath("c"), "old");
        Files.MoveFile(GetPath("in/b"), GetPath("c"));
        Files.CopyFile(GetPath("none"), GetPath("c"));
        Files.MoveFolder(GetPath("in"), GetPath("deep/er"));
        Assert.Equal(["one", "two", "three"], Files.ReadAllLines(GetPath("c"))!);
        Assert.True(Files.IsDirectoryExists(GetPath("deep/er")) && Files.RemoveEmptyDirectory(GetPath("deep")));
        Assert.False(Files.SaveFile("relative", "text"));
    }

    private string GetPath(string name) => Path.Combine(run.DataFolder, name);

    private string GetRelativePaths(IEnumerable<string>? paths)
        => string.Join(' ', paths!.Select(path => path[(StringTools.ChangePathFormat(run.DataFolder).Length + 1)..]).Order(StringComparer.Ordinal));
}
