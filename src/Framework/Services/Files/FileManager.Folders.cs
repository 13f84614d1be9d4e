using Ferrox.Tools;

namespace Ferrox;

public sealed partial class FileManager
{
    public bool IsDirectoryExists(string path) => Directory.Exists(path);

    /// <summary>Creates the folder for a file.</summary>
    /// <param name="deleteBlockingFile">Whether to delete a file that has the folder's name.</param>
    public void CheckFileSavePath(string path, bool deleteBlockingFile)
    {
        var end = path.LastIndexOf('/');
        if (end < 0)
            end = path.LastIndexOf('\\');
        if (end <= 0)
            return;
        if (deleteBlockingFile)
            DelFile(path[..end]);
        CheckDirection(path[..end]);
    }

    public void CheckDirection(string folder) => Directory.CreateDirectory(folder);

    public void CopyFile(string from, string to)
    {
        if (!File.Exists(from))
            return;
        CheckFileSavePath(to, deleteBlockingFile: true);
        Write(to, File.ReadAllBytes(from));
    }

    public void MoveFile(string from, string to)
    {
        if (File.Exists(from))
            File.Move(from, to, overwrite: true);
    }

    /// <summary>Moves a folder. If the new folder already exists, it must be empty.</summary>
    public void MoveFolder(string from, string to)
    {
        if (!Directory.Exists(from))
            return;
        // Creates the parent folders; the folder itself must not exist before the move.
        Directory.CreateDirectory(to);
        Directory.Delete(to);
        Directory.Move(from, to);
    }

    public void DelFile(string path)
    {
        if (File.Exists(path))
            File.Delete(path);
    }

    public void DeleteFile(string path) => DelFile(path);

    public void DelFolder(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>As <see cref="DelFolder"/>, but also deletes read-only files.</summary>
    public void DelDir(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.GetFiles(folder))
        {
            File.SetAttributes(file, FileAttributes.Normal);
            File.Delete(file);
        }

        foreach (var inner in Directory.GetDirectories(folder))
            DelDir(inner);
        Directory.Delete(folder);
    }

    /// <summary>Deletes everything in the folder, but not the folder itself. If something cannot be deleted, it is logged and left out.</summary>
    public void DeletDir(string folder)
    {
        if (Directory.Exists(folder))
            Delete(new DirectoryInfo(folder), isKept: true);
    }

    /// <summary>Deletes the folder and its subfolders if they have no files. Returns true if the folder itself was deleted.</summary>
    public bool RemoveEmptyDirectory(string folder)
        => string.IsNullOrEmpty(folder) ? throw new Exception("Directory name is invalid.") : Utility.Path.RemoveEmptyDirectory(folder);

    /// <summary>The files in the folder with exactly this ending.</summary>
    public List<string> GetSubFiles(string folder, string ending) => GetFiles(folder, isWholeTree: false, found => found == ending) ?? [];

    public List<string> GetSubFilesExcept(string folder, string ending) => GetFiles(folder, isWholeTree: false, found => found != ending) ?? [];

    /// <summary>The files with this ending in the folder and its subfolders. Without an ending, all files. Null if the folder does not exist.</summary>
    public List<string>? GetAllFiles(string folder, string? ending) => GetFiles(folder, isWholeTree: true,
        found => string.IsNullOrEmpty(ending) || ending.Equals(found, StringComparison.OrdinalIgnoreCase));

    public List<string>? GetAllFilesExcept(string folder, string ending) => GetFiles(folder, isWholeTree: true, found => found != ending);

    /// <param name="endings">The endings. They are converted to lower case in this list.</param>
    public List<string> GetAllFilesIncludeList(string folder, List<string> endings) => GetFilesByExtension(folder, endings, isListed: true);

    /// <inheritdoc cref="GetAllFilesIncludeList"/>
    public List<string> GetAllFilesExceptList(string folder, List<string> endings) => GetFilesByExtension(folder, endings, isListed: false);

    public List<string>? GetSubFolders(string folder)
        => Directory.Exists(folder) ? [.. Directory.GetDirectories(folder).Select(StringTools.ChangePathFormat)] : null;

    private static List<string> GetFilesByExtension(string folder, List<string> endings, bool isListed)
    {
        for (var i = 0; i < endings.Count; i++)
            endings[i] = endings[i].ToLowerInvariant();
        return GetFiles(folder, isWholeTree: true, found => endings.Contains(found?.ToLowerInvariant()!) == isListed)
            ?? throw new DirectoryNotFoundException($"There is no folder '{folder}'.");
    }

    private static List<string>? GetFiles(string folder, bool isWholeTree, Predicate<string?> takes)
    {
        if (!Directory.Exists(folder))
            return null;
        var files = Directory.GetFiles(folder).Select(StringTools.ChangePathFormat).Where(file => takes(FilePathHelper.GetExName(file))).ToList();
        if (isWholeTree)
            foreach (var inner in Directory.GetDirectories(folder))
                files.AddRange(GetFiles(inner, isWholeTree, takes) ?? []);
        return files;
    }

    // A folder is deleted only if everything in it was deleted. So a locked file is reported once, and not again for each folder around it.
    private static bool Delete(FileSystemInfo entry, bool isKept = false)
    {
        try
        {
            var isEmpty = true;
            if (entry is DirectoryInfo { LinkTarget: null } folder)
                foreach (var inner in folder.GetFileSystemInfos())
                    isEmpty &= Delete(inner);
            if (isEmpty && !isKept)
                entry.Delete();
            return isEmpty;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            CLog.Error("删除文件夹发生异常=" + failure.Message);
            return false;
        }
    }
}
