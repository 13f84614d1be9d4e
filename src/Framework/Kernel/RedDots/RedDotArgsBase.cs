namespace Ferrox.RedDot;

/// <summary>What a red dot may be asked about, such as one item of a list; derive the record that the trigger expects.</summary>
public class RedDotArgsBase;
