namespace Proj_pavik;

/// <summary>A screen as a place to go, and the mission that opens it. The row of a whole screen has its number plus one as id.</summary>
/// <remarks>Nothing reads CName and Desc.</remarks>
public sealed class JumpUICheck : ConfigRow
{
    public string CName = "";
    public string Desc = "";
    public UIEnum EnumCount;

    /// <summary>The key of the button's text; without one there is no button.</summary>
    public string Name = "";

    public string Sprite = "";

    /// <summary>The mission that must have been passed; 0 for none.</summary>
    public int LevelLimit;

    /// <summary>The first row that leads to a screen, if there is one.</summary>
    public static JumpUICheck? OfScreen(UIEnum screen) => JumpUICheckDictionary.GetParamList().Find(row => row.EnumCount == screen);
}
