/*
 * Shows one voyage in the list of choices: its place, picture, progress and reward preview, or
 * what is needed to unlock it. SetData fills the cell and ends with SetSelect, which can also be
 * called alone when the choice changes. A tap does not change the cell itself; it only sends a
 * message with the id of the voyage.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a voyage that the player can choose.</summary>
public sealed class ExploreChapterItem : BaseItem
{
    private const float UnselectedScale = 0.8f;

    private bool isUnlocked;

    public int ChapterID { get; private set; }

    /// <summary>Returns whether the player's military rank is high enough for the voyage.</summary>
    public static bool IsVoyageUnlocked(ExChapter? voyage) => voyage is not null && MilitaryControl.I.GetCurrentMilitaryId() >= voyage.unLockMilitaryLv;

    /// <summary>Returns a text that says which military rank opens the voyage.</summary>
    /// <param name="key">The key of the text, which has a place for the rank.</param>
    public static string GetLockText(ExChapter voyage, string key)
        => LangText.GetFormat(key, LangText.GetText(militaryDictionary.GetParam(voyage.unLockMilitaryLv)?.Des));

    public void SetData(ExChapter voyage)
    {
        ChapterID = voyage.id;
        // Kept in a field because SetSelect needs it to choose a ring, so it must be set before
        // that call.
        isUnlocked = IsVoyageUnlocked(voyage);
        // With fewer than two coordinates the cell stays where it is; numbers after the second are
        // ignored.
        if (voyage.coordinate is [var x, var y, ..])
            rectTransform.AnchoredPosition = new Vector2(x, y);
        Get<Text>("Text_name").Content = LangText.GetText(voyage.name);
        Get<Image>("BG_info").SetSpriteAuto($"VoyageSea{voyage.bgid}");
        // The tint needs exactly three parts, each from 0 to 255 to fit in a byte. With any other
        // count the colour stays as it was.
        if (voyage.bgColor is [var red, var green, var blue])
            Get<Image>("BG_info").Color = Color.FromBytes((byte)red, (byte)green, (byte)blue);
        foreach (var part in new[] { "Text_tip", "Text_ex", "Text_Progress", "Panel_item" })
            Get(part).SetActive(isUnlocked);
        Get("BG_unlock").SetActive(!isUnlocked);
        Get<Text>("Text_unlock").Content = GetLockText(voyage, "ExPlanetUnlockTips1");
        Get<Text>("Text_ex").Content = LangText.GetText("ExProgress1");
        Get<Text>("Text_Progress").Content = $"{ExploreSystemControl.DataFacade.GetProgress(voyage.id)}%";
        // A locked voyage passes an empty list, so no reward of it is previewed. The amount of 0
        // is only a filler, as the number is hidden.
        Cells<BoxRewardItem>("Panel_item", "BoxRewardItem").Show(isUnlocked ? voyage.RewardPreview : [], static (cell, item) =>
        {
            cell.SetData(new UserItemData(item, 0), showName: false);
            cell.SetNumTxtVisible(false);
        });
        SetSelect(voyage.id == ExploreSystemControl.DataFacade.ExChapterID);
    }

    /// <summary>
    /// Exactly one of the three rings shows: the first if selected, else the second if unlocked,
    /// else the third.
    /// </summary>
    public void SetSelect(bool isSelected)
    {
        Get("Lens").Transform.LocalScale = new Vector3(isSelected ? 1 : UnselectedScale);
        Get<LocalisedText>("Text_tip").Key = isSelected ? "Explore_Present" : "Explore_Change";
        Get("pavik_eff_ExploreChapterItem_quan1").SetActive(isSelected);
        Get("pavik_eff_ExploreChapterItem_quan2").SetActive(!isSelected && isUnlocked);
        Get("pavik_eff_ExploreChapterItem_quan3").SetActive(!isSelected && !isUnlocked);
    }

    /// <summary>
    /// ChapterID is read at the tap, so a cell that was filled again sends its newest voyage.
    /// </summary>
    protected override void Awake() => gameObject.GetComponent<Button>()!.AddClick(() => MsgDispatcher.SendMessage(StrConst.ChangeChapter, ChapterID));
}
