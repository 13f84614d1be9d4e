namespace Ferrox;

public static partial class Utility
{
    /// <summary>Combines paths. The result always has forward slashes.</summary>
    public static class Path
    {
        public static string? GetRegularPath(string? path) => path?.Replace('\\', '/');

        /// <summary>Combines the parts to one path; null if there are no parts. An absolute part replaces everything before it.</summary>
        public static string? GetCombinePath(params string[]? parts)
            => parts is null or [] ? null : GetRegularPath(System.IO.Path.Combine(parts));

        /// <summary>Combines the parts to an address for web requests.</summary>
        public static string? GetRemotePath(params string[]? parts)
        {
            var path = GetCombinePath(parts);
            return path is null || path.Contains("://", StringComparison.Ordinal) ? path : "file:///" + path;
        }

        public static string GetResourceNameWithSuffix(string resourceName) => $"{RequireResourceName(resourceName)}.dat";

        public static string GetResourceNameWithCrc32AndSuffix(string resourceName, int hashCode) => $"{RequireResourceName(resourceName)}.{hashCode:x8}.dat";

        /// <summary>Deletes the folder and its subfolders, except those with files in them. Returns true if the folder itself was deleted.</summary>
        public static bool RemoveEmptyDirectory(string directoryName)
        {
            if (string.IsNullOrEmpty(directoryName))
                throw new FerroxException("Directory name is invalid.");
            try
            {
                if (!Directory.Exists(directoryName))
                    return false;
                foreach (var inner in Directory.GetDirectories(directoryName))
                    RemoveEmptyDirectory(inner);
                if (Directory.EnumerateFileSystemEntries(directoryName).Any())
                    return false;
                Directory.Delete(directoryName);
                return true;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                return false;
            }
        }

        private static string RequireResourceName(string resourceName)
            => string.IsNullOrEmpty(resourceName) ? throw new FerroxException("Resource name is invalid.") : resourceName;
    }
}
