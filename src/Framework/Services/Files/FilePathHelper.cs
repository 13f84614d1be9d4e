using Ferrox.Tools;

namespace Ferrox;

/// <summary>Takes a path apart; none where it has no such piece.</summary>
public static class FilePathHelper
{
    /// <summary>What follows the last dot of a file's name; the path needs a folder.</summary>
    public static string? GetExName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\[^\\]+.)[^\\.]+$|(?<=/[^/]+.)[^/.]+$");

    /// <summary>The path up to its first dot.</summary>
    public static string? RemoveExName(string? path) => StringTools.GetFirstMatch(path, @"[^\.]+(?=\.)") ?? path;

    public static string? GetFileName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\]+$|(?<=/)[^/]+$");

    /// <summary>The last piece of a path with backslashes, when it has no dot.</summary>
    public static string? GetPackName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\\.]+$");

    /// <summary>The file's name without its ending, in a path with backslashes.</summary>
    public static string? GetTableName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\\.]+(?=\.)");
}
