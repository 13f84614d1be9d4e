namespace Ferrox;

/// <summary>An asset of a package, ready to be loaded.</summary>
public sealed record PackageAsset(Bundle Bundle, string Name);
