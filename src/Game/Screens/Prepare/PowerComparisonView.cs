/*
 * Fills the power display of a window that the caller supplies, and hides it if the battle asks
 * for no power. One bar is split between both sides by moving anchors, so the split follows the
 * width of the parent.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Compares the player's power with the power that a battle asks for.</summary>
internal sealed class PowerComparisonView(UIObject window)
{
    private const float MinBarShare = 0.1f;

    private static readonly Color TooWeakColor = Color.FromBytes(255, 138, 156);

    /// <param name="asked">The power that the battle asks for, or 0 if it asks for none.</param>
    public void Show(int asked)
    {
        window.Get("Power").SetActive(asked > 0);
        if (asked <= 0)
            return;
        var own = PlayerPropertiesManager.Instance.GetTotalRank();
        var isEnough = own >= asked;
        window.Get<Text>("PowerOwn").Content = PowerFormatter.Format(own);
        window.Get<Text>("PowerOwn").Color = isEnough ? Color.White : TooWeakColor;
        window.Get<Text>("PowerAsked").Content = PowerFormatter.Format(asked);
        window.Get<Text>("PowerWords").Content = LangText.GetText(isEnough ? "Prepare_Stronger" : "Prepare_Weaker");

        // The player's part of the sum: 300 against 100 gives 0.75. An own power of 0 gives 0,
        // raised to 0.1 so that neither side vanishes. The cast prevents integer division.
        var share = Math.Clamp(own / ((float)own + asked), MinBarShare, 1 - MinBarShare);
        SetHorizontalAnchors(window.Get("PowerBarOwn").RectTransform, 0, share);
        SetHorizontalAnchors(window.Get("PowerBarAsked").RectTransform, share, 1);
        // Equal anchors pin the mark to the border without stretching it.
        SetHorizontalAnchors(window.Get("PowerMark").RectTransform, share, share);
    }

    private static void SetHorizontalAnchors(RectTransform part, float left, float right)
        => (part.AnchorMin, part.AnchorMax) = (part.AnchorMin with { X = left }, part.AnchorMax with { X = right });
}
