namespace Pavik.Desktop;

/// <summary>One option of the command line.</summary>
/// <param name="Value">An example of what follows the name; empty where nothing does.</param>
/// <param name="Take">The options with this one's value laid over them, or nothing for a value that makes no sense.</param>
internal sealed record Option(string Name, string Value, string Meaning, Func<ProgramOptions, string, ProgramOptions?> Take);
