namespace Ferrox;

/// <summary>The framework's toolbox, one nested class for each kind of tool.</summary>
public static partial class Utility;
