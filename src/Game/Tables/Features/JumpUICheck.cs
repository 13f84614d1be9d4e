namespace Proj_pavik;

/// <summary>
/// A screen to which the player can be led, and the mission that unlocks it.
/// For a whole screen, the id is the number of the <see cref="UIEnum"/> plus one.
/// </summary>
/// <remarks>Nothing reads CName and Desc.</remarks>
public sealed class JumpUICheck : ConfigRow
{
    public string CName = "";
    public string Desc = "";
    public UIEnum EnumCount;

    /// <summary>The text of the button that leads to the screen, as a key. If this is empty, the game shows no button.</summary>
    public string Name = "";

    public string Sprite = "";

    /// <summary>The mission that the player must have won; 0 for none.</summary>
    public int LevelLimit;

    /// <summary>Finds the first row that leads to this screen; null if there is none.</summary>
    public static JumpUICheck? FindByScreen(UIEnum screen) => JumpUICheckDictionary.GetParamList().Find(row => row.EnumCount == screen);
}
