namespace Ferrox;

/// <summary>A row of the table of games, which ships with programs that contain several games.</summary>
public sealed class GameInfo
{
    public int GameIndex;
    public string GameName = "";
    public GPAssetPackType GPAssetPackType;
    public string GPAssetPackName = "";
}
