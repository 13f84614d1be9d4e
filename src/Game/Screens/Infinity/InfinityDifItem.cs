/*
 * Each cell draws one stage and writes the shared choice in ChallengeControl when tapped, without
 * redrawing itself there. The redraw comes with OnInfinityDifChanged, for which every cell
 * listens. SetData has to run before a tap or that message, because both read the stage.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A difficulty of the infinity mode. A tap selects it, even if the player is too weak for it.</summary>
public sealed class InfinityDifItem : BaseItem
{
    private static readonly Color TooWeakColor = Color.FromBytes(255, 138, 156);

    private InfinityStage stage = null!;
    /// <summary>
    /// The choice as it was last drawn. Comparing it with IsChosen tells whether the cell's look is
    /// out of date.
    /// </summary>
    private bool isSelected;
    private bool isLocked;

    private bool IsChosen => ChallengeControl.I.InfintyCurSelected == stage.id;

    public void SetData(InfinityStage row)
    {
        stage = row;
        // Worked out only here, so a later change of rank shows after the next SetData. A
        // playerRank of 5000 locks the cell at rank 4999, but not at 5000.
        isLocked = PlayerPropertiesManager.Instance.GetTotalRank() < stage.playerRank;
        gameObject.SetActive(true);
        Get("Img_Power").SetActive(isLocked);
        Get("Img_Lock").SetActive(isLocked);
        Show();
    }

    protected override void Awake()
    {
        gameObject.GetComponent<Button>()!.AddClick(() => ChallengeControl.I.InfintyCurSelected = stage.id);
        Listen(MyGlobalEventType.OnInfinityDifChanged, _ =>
        {
            // When the choice moves from stage 3 to 4, only these two cells redraw.
            if (IsChosen != isSelected)
                Show();
        });
    }

    private void Show()
    {
        isSelected = IsChosen;
        Get<Image>("Img_Bg").SetSpriteAuto(isSelected ? "InfinitySelected" : "InfinityNotSelected");
        Get<Image>("Img_Dif").SetSpriteAuto(string.Format(isSelected ? StrConst.InfintyDifSelect : StrConst.InfintyDif, stage.id));
        var words = Get<Text>("Txt_Lv");
        words.Content = isLocked ? PowerFormatter.Format(stage.playerRank) : LangText.GetFormat("Level", stage.id);
        var usualColor = isSelected ? ColorConst.InfinitySelectedColor : ColorConst.InfinityNotSelectedColor;
        words.Color = isLocked ? TooWeakColor : usualColor;
        Get("Img_Select").SetActive(isSelected);
    }
}
