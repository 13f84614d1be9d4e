namespace Ferrox;

/// <summary>An activity of the player and its progress. What the texts and numbers mean is up to the caller.</summary>
public sealed class Activity
{
    public string TextA = "";
    public string TextB = "";
    public string TextC = "";
    public int ProgressA;
    public int ProgressB;
}
