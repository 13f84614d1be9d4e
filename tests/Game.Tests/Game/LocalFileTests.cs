/*
 * Checks the file helpers in a folder inside the run's own data folder. The first test builds a
 * small tree, copies it and then lists, clones and deletes in the copy, so its steps depend on
 * their order. The second shows that failures end up in the log and not as exceptions.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LocalFileTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly string folder;

    public LocalFileTests() => folder = Path.Combine(game.DataFolder, "files");

    public void Dispose() => game.Dispose();

    [Fact]
    public void FilesAreWrittenReadCopiedAndListed()
    {
        Utils_File.WriteFile(folder, "a.txt", ["an older and longer text"], hasLineEnds: true);
        // The second text is shorter than the first, so any remainder of the old file would show
        // up when it is read.
        Utils_File.WriteFile(folder, "a.txt", ["one", "two"], hasLineEnds: true);
        Utils_File.WriteFile(Path.Combine(folder, "inner"), "b.txt", ["one", "two"], hasLineEnds: false);
        Utils_File.CreateFile(folder, "none.txt", []);
        Assert.Equal(["one", "two"], Utils_File.ReadFileAllLines(folder, "a.txt")!);
        Assert.Equal("one", Utils_File.ReadFileLines(folder, "a.txt"));
        Assert.Equal("onetwo"u8, Utils_File.ReadBytesFromFile(Path.Combine(folder, "inner"), "b.txt")!);

        var copy = Path.Combine(game.DataFolder, "copy");
        Utils_File.CopyDir(folder, copy);
        Assert.True(Utils_File.CloneFile(copy, "a.txt", copy, "c.TXT"));
        // Nothing was written to none.txt, so there is nothing to clone.
        Assert.False(Utils_File.CloneFile(copy, "none.txt", copy, "d.txt"));
        // Entries consist of the folder's name and the file's name without its extension.
        Assert.Equal(["copy/a", "copy/c", "inner/b"], Utils_File.GetAllFileRelativepaths(copy).Order());
        // a.txt fits both patterns but counts once, b.txt is the second, and c.TXT doesn't match.
        Assert.Equal(2, Utils_File.GetDirectoryAllFileInfo(copy, ["a*", "*.txt"], SearchOption.AllDirectories).Count);
        Assert.Equal(
            ["b.txt"],
            Utils_File.GetDirectoryAllFileInfo(copy, "copy" + Path.DirectorySeparatorChar + "a")
                .Where(static file => file.Name == "b.txt")
                .Select(static file => file.Name));

        Utils_File.DeleteAllFile(copy, ".Txt");
        // Deleting ignores the case of the extension, so a.txt and c.TXT both go, but it doesn't
        // enter subfolders.
        Assert.Equal(["inner/b"], Utils_File.GetAllFileRelativepaths(copy));
    }

    [Fact]
    public void FileErrorsAreLoggedInsteadOfThrown()
    {
        Assert.Null(Utils_File.ReadBytesFromFile(folder, "none"));
        Assert.Empty(Utils_File.ReadStreamingAssetAllLinesDecrypeWhitByte("none"));
        Directory.CreateDirectory(Path.Combine(folder, "inner"));
        // A folder can't be deleted as a file, so this fails and the folder remains.
        Utils_File.DeleteFile(folder, "inner");
        Assert.True(Utils_File.CheckDirectoryExists(Path.Combine(folder, "inner")));
        // One logged exception for each of the three failed calls.
        Assert.Equal(3, game.LogLines.Count(static line => line.Contains("Exception")));
    }
}
