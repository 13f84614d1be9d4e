namespace Ferrox;

/// <summary>What the player is doing and how far it has got, in the caller's own terms.</summary>
public sealed class Activity
{
    public string TextA = "";
    public string TextB = "";
    public string TextC = "";
    public int ProgressA;
    public int ProgressB;
}
