namespace Proj_pavik;

/// <summary>A military rank; the id is its level.</summary>
/// <remarks>Nothing reads DesignerDes, starColor and BuffID.</remarks>
public sealed class military : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Des = "";

    public string DesignerDes = "";

    /// <summary>The number of the title's picture.</summary>
    public string Sprite = "";

    /// <summary>The number of the level's picture within the title.</summary>
    public string Sprite2 = "";

    public int starLimit;
    public string starColor = "";
    public int starNum;

    /// <summary>What a new title costs beside the experience: item and count, in turn.</summary>
    public int[] UpStarItem = [];

    /// <summary>From this level to the next.</summary>
    public int Exp;

    public int AddHP;
    public int AddATK;
    public int WingmanATK;
    public int AddAtkPer;
    public int AddHPPer;
    public int[] BuffID = [];

    /// <summary>Texts' keys: what the rank opens, joined by "|".</summary>
    public string AccessDes = "";
}
