namespace Proj_pavik;

/// <summary>A military rank of the player. The id is the number of the rank, from 1 on.</summary>
/// <remarks>Nothing reads DesignerDes, starColor and BuffID.</remarks>
public sealed class military : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Des = "";

    public string DesignerDes = "";

    /// <summary>The rank's title, such as captain, as a number in the name of the badge's picture.</summary>
    public string Sprite = "";

    /// <summary>The star within the title, as a number in the name of the badge's picture.</summary>
    public string Sprite2 = "";

    public int starLimit;
    public string starColor = "";
    public int starNum;

    /// <summary>The items that the next rank costs in addition to the experience: pairs of item id and count. Only a new title costs items.</summary>
    public int[] UpStarItem = [];

    /// <summary>The experience that the player needs to come from this rank to the next.</summary>
    public int Exp;

    public int AddHP;
    public int AddATK;
    public int WingmanATK;
    public int AddAtkPer;
    public int AddHPPer;
    public int[] BuffID = [];

    /// <summary>The keys of texts about what the rank unlocks, joined by "|".</summary>
    public string AccessDes = "";
}
