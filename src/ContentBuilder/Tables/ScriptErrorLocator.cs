using System.Text.RegularExpressions;
using Jint.Runtime;

namespace Pavik.ContentBuilder;

/// <summary>Finds the line with the mistake after a table's script has failed.</summary>
internal static partial class ScriptErrorLocator
{
    /// <param name="running">The script that has failed: that of the table, or a shared one.</param>
    public static ContentException CreateException(SourceAsset table, SourceFile running, JavaScriptException failure)
    {
        if (failure.Location.SourceFile == running.Path)
            return new ContentException(running, failure.Location.Start.Line, failure.Message);
        // If a shared function fails because of its arguments, the line of the call is not known.
        // But if the message is about an unknown name, and this name occurs on one line only, that is the line to mend.
        var name = UnknownNameRegex().Match(failure.Message).Groups["name"].Value;
        return name.Length > 0 && table.AdditionalFiles.Prepend(table.File).SelectMany(file => FindLinesWith(name, file)).Take(2).ToList() is [var (file, line)]
            ? new ContentException(file, line, failure.Message)
            : new ContentException(running, 0, failure.Message);
    }

    private static IEnumerable<(SourceFile File, int Line)> FindLinesWith(string name, SourceFile file)
    {
        var word = new Regex($@"(?<![\w$]){Regex.Escape(name)}(?![\w$])");
        return file.ReadText().Split('\n').Index().Where(line => word.IsMatch(line.Item)).Select(line => (file, line.Index + 1));
    }

    [GeneratedRegex("^there is no '(?<name>[^']+)'|^(?<name>[^ ]+) is not defined$")]
    private static partial Regex UnknownNameRegex();
}
