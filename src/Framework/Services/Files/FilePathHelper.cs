using Ferrox.Tools;

namespace Ferrox;

/// <summary>Finds the parts of a path. Returns null if the path does not have the part.</summary>
public static class FilePathHelper
{
    /// <summary>The text behind the last dot of the file's name. Only works for paths with a folder.</summary>
    public static string? GetExName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\[^\\]+.)[^\\.]+$|(?<=/[^/]+.)[^/.]+$");

    /// <summary>The path up to its first dot.</summary>
    public static string? RemoveExName(string? path) => StringTools.GetFirstMatch(path, @"[^\.]+(?=\.)") ?? path;

    public static string? GetFileName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\]+$|(?<=/)[^/]+$");

    /// <summary>The last part of a path with backslashes; null if it has a dot.</summary>
    public static string? GetPackName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\\.]+$");

    /// <summary>The file's name without its ending, in a path with backslashes.</summary>
    public static string? GetTableName(string? path) => StringTools.GetFirstMatch(path, @"(?<=\\)[^\\\.]+(?=\.)");
}
