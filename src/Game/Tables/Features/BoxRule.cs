namespace Proj_pavik;

/// <summary>What a box can hold, in three tiers; a tier without rewards is not shown.</summary>
/// <remarks>Rewards are "item-least-most" or "item-count", joined by ";", see <see cref="ItemDropHelper.ParseRewardList"/>.</remarks>
public sealed class BoxRule : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string TitleKey = "";

    public string BoxImg = "";

    /// <summary>A large drawing in the place of the picture, such as "Boxes/ToolCase".</summary>
    public string BoxDrawing = "";

    public Vector2 ImgOffset;
    public Vector2 ImgScale;
    public string NormalReward = "";

    /// <summary>Shown behind the tier's name.</summary>
    public string NRPer = "";

    public string RareReward = "";

    /// <summary>Shown behind the tier's name.</summary>
    public string RRPer = "";

    public string UltraReward = "";

    /// <summary>Shown behind the tier's name.</summary>
    public string URPer = "";
}
