namespace Ferrox;

/// <summary>The framework's general helpers, in one nested class for each topic.</summary>
public static partial class Utility;
