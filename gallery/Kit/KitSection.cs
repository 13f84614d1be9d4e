namespace Pavik.Gallery;

/// <summary>Parts of the kit that belong together.</summary>
internal sealed record KitSection(string Title, params KitSample[][] Rows);
