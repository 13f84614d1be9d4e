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
            Files.SaveFile(PathOf(name), name);
        Assert.Equal("b.txt c.old.txt", Names(Files.GetSubFiles(run.DataFolder, "txt")));
        Assert.Equal("a.TXT plain", Names(Files.GetSubFilesExcept(run.DataFolder, "txt")));
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt", Names(Files.GetAllFiles(run.DataFolder, "TXT")));
        Assert.Equal("a.TXT b.txt c.old.txt inner/d.txt plain", Names(Files.GetAllFiles(run.DataFolder, "")));
        Assert.Equal("plain", Names(Files.GetAllFilesExceptList(run.DataFolder, ["Txt"])));
        Assert.Equal((0, null), (Files.GetSubFiles(PathOf("none"), "txt").Count, Files.GetAllFiles(PathOf("none"), "txt")));
        Assert.Equal(
            ("txt", "c.old.txt", null),
            (FilePathHelper.GetExName("x/c.old.txt"), FilePathHelper.GetFileName("x/c.old.txt"), FilePathHelper.GetExName("bare.txt")));
    }

    [Fact]
    public void CopyAndMoveOverwriteFilesAndCreateFolders()
    {
        Files.SaveAllLines(PathOf("a"), ["one", "two"]);
        Files.SaveLine(PathOf("a"), "three");
        Files.CopyFile(PathOf("a"), PathOf("in/b"));
        Files.SaveFile(PathOf("c"), "old");
        Files.MoveFile(PathOf("in/b"), PathOf("c"));
        Files.CopyFile(PathOf("none"), PathOf("c"));
        Files.MoveFolder(PathOf("in"), PathOf("deep/er"));
        Assert.Equal(["one", "two", "three"], Files.ReadAllLines(PathOf("c"))!);
        Assert.True(Files.IsDirectoryExists(PathOf("deep/er")) && Files.RemoveEmptyDirectory(PathOf("deep")));
        Assert.False(Files.SaveFile("relative", "text"));
    }

    private string PathOf(string name) => Path.Combine(run.DataFolder, name);

    private string Names(IEnumerable<string>? paths)
        => string.Join(' ', paths!.Select(path => path[(StringTools.ChangePathFormat(run.DataFolder).Length + 1)..]).Order(StringComparer.Ordinal));
}
