namespace Ferrox.RedDot;

/// <summary>The base class for arguments of a red dot's trigger, such as the item of a list that the dot is about.</summary>
public class RedDotArgsBase;
