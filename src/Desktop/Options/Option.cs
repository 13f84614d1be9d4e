namespace Pavik.Desktop;

/// <summary>One option of the command line.</summary>
/// <param name="Value">An example of the value that follows the name; empty if the option has no value.</param>
/// <param name="Take">Returns the options with this option's value set, or null if the value makes no sense.</param>
internal sealed record Option(string Name, string Value, string Meaning, Func<ProgramOptions, string, ProgramOptions?> Take);
