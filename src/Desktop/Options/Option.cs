namespace Pavik.Desktop;

/// <summary>One option of the command line.</summary>
/// <param name="Take">The options with this one's value laid over them, or nothing for a value that makes no sense.</param>
internal sealed record Option(string Name, string Value, string Meaning, Func<ProgramOptions, string, ProgramOptions?> Take);
