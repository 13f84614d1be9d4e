namespace Proj_pavik;

/// <summary>The possible contents of a box, as the player can read them, in three tiers. A tier without rewards isn't shown.</summary>
/// <remarks>Rewards are "item-least-most" or "item-count", joined by ";", see <see cref="ItemDropHelper.ParseRewardList"/>.</remarks>
public sealed class BoxRule : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string TitleKey = "";

    public string BoxImg = "";

    /// <summary>A large drawing that is shown instead of the picture, such as "Boxes/ToolCase".</summary>
    public string BoxDrawing = "";

    public Vector2 ImgOffset;
    public Vector2 ImgScale;
    public string NormalReward = "";

    /// <summary>A text that is shown after the name of the first tier.</summary>
    public string NRPer = "";

    public string RareReward = "";

    /// <summary>A text that is shown after the name of the second tier.</summary>
    public string RRPer = "";

    public string UltraReward = "";

    /// <summary>A text that is shown after the name of the third tier.</summary>
    public string URPer = "";
}
