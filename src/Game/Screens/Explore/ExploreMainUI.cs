namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window where the player chooses a voyage.
/// There are only a few changes to another one each day; going on with the present one is free.
/// </summary>
public sealed class ExploreMainUI : UIOrderBase
{
    private const int ChapterChangeVideoId = 4003;

    public ExploreMainUI()
    {
        Weight = 51;
        InitUIShowState(UIShowState.Show3, UIShowState.HideAll);
    }

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static int FreeChapterChangesLeft => PlayDataControl.GetData(StrConst.ExploreChapterChangeCount);

    private static int VideoChapterChangesLeft => PlayDataControl.GetData(StrConst.ExploreChapterADChangeCount);

    public override void OnSleep(int weight) => gameObject.SetActive(false);

    public override void OnWakeup() => gameObject.SetActive(true);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(GoBack);
        Cells<ExploreChapterItem>("Panel_chapter", "ExploreChapterItem")
            .Show(ExChapterDictionary.GetParamList(), static (cell, voyage) => cell.SetData(voyage));
        Listen(StrConst.ChangeChapter, args => SelectChapter((int)args![0]!));
    }

    private void GoBack()
    {
        CloseSelf();
        ChallengeControl.I.EnterChallengeUI();
    }

    private void SelectChapter(int chapter)
    {
        if (!ExploreChapterItem.IsVoyageUnlocked(ExChapterDictionary.GetParam(chapter)))
            return;
        KitSound.Play(AudioDefine.ui_click01_2019);
        if (chapter == ExploreSystemControl.DataFacade.ExChapterID)
            OpenExploreMap();
        else if (FreeChapterChangesLeft > 0)
            ChangeChapter(chapter, isFree: true);
        else if (VideoChapterChangesLeft < 1)
            EasyFunction.ShowMessage(LangText.GetText("ExPlanetUnlockTips6"));
        else
            OfferChapterChangeForVideo(chapter);
    }

    private void OfferChapterChangeForVideo(int chapter)
    {
        var left = LangText.FormatNameAndValue(LangText.GetText("ExPlanetUnlockTips5"), $"{VideoChapterChangesLeft}");
        UIModule.Show<UniversalTipUI>("ExPlanetUnlockTips4", "quxiao", null, "Confirm", true, (Action<bool>)ChangeChapterIfWatched, ChapterChangeVideoId, left);

        void ChangeChapterIfWatched(bool isWatched)
        {
            if (isWatched)
                ChangeChapter(chapter, isFree: false);
        }
    }

    /// <summary>
    /// Changes the voyage. A free change also uses up one of those for videos.
    /// Both are counted first, because the change of the voyage saves the game.
    /// </summary>
    private void ChangeChapter(int chapter, bool isFree)
    {
        if (isFree)
            PlayDataControl.SetData(StrConst.ExploreChapterChangeCount, FreeChapterChangesLeft - 1);
        PlayDataControl.SetData(StrConst.ExploreChapterADChangeCount, VideoChapterChangesLeft - 1);
        ExploreSystemControl.DataFacade.ChangeChapter(chapter);
        OpenExploreMap();
    }

    private void OpenExploreMap()
    {
        UIModule.Show<ExploreUI>();
        CloseSelf();
    }
}
