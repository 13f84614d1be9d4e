namespace Ferrox;

/// <summary>One game of the table that ships with programs of several games.</summary>
public sealed class GameInfo
{
    public int GameIndex;
    public string GameName = "";
    public GPAssetPackType GPAssetPackType;
    public string GPAssetPackName = "";
}
