namespace Ferrox;

public static partial class Utility
{
    /// <summary>Paths with slashes, whatever the system writes.</summary>
    public static class Path
    {
        public static string? GetRegularPath(string? path) => path?.Replace('\\', '/');

        /// <summary>None for no parts; an absolute part drops everything before it.</summary>
        public static string? GetCombinePath(params string[]? parts)
            => parts is null or [] ? null : GetRegularPath(System.IO.Path.Combine(parts));

        /// <summary>The combined path as an address that requests take.</summary>
        public static string? GetRemotePath(params string[]? parts)
        {
            var path = GetCombinePath(parts);
            return path is null || path.Contains("://", StringComparison.Ordinal) ? path : "file:///" + path;
        }

        public static string GetResourceNameWithSuffix(string resourceName) => $"{Checked(resourceName)}.dat";

        public static string GetResourceNameWithCrc32AndSuffix(string resourceName, int hashCode) => $"{Checked(resourceName)}.{hashCode:x8}.dat";

        /// <summary>Removes the folder and those in it, as far as no files are left in them; true when it is gone.</summary>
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

        private static string Checked(string resourceName)
            => string.IsNullOrEmpty(resourceName) ? throw new FerroxException("Resource name is invalid.") : resourceName;
    }
}
