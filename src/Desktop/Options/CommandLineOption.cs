namespace Pavik.Desktop;

/// <summary>One option of the command line.</summary>
/// <param name="ExampleValue">An example of the value that follows the name; empty if the option has no value.</param>
/// <param name="Apply">Returns the options with this option's value set, or null if the value makes no sense.</param>
internal sealed record CommandLineOption(string Name, string ExampleValue, string Description, Func<ProgramOptions, string, ProgramOptions?> Apply);
