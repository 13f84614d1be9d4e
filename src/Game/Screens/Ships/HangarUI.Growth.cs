/*
 * Carries out the growth that the buttons ask for. BindUpgradeButtons connects them; a paid level
 * and one from a video both go through UpLevel, which gets the actual step as a delegate, redraws
 * the page and plays the effect. Unlocking and buying meet in ShowAndSaveUnlockedUnit. The level
 * mark has its own small cycle: ShowLevelUpMark starts the countdown, TickLevelUpMark runs it
 * every frame, and HideLevelUpMarks ends it, also when another unit is selected.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>Raises the levels and stars of ships and wingmen, and unlocks those that the player doesn't have yet.</content>
public abstract partial class HangarUI
{
    private const float LevelUpMarkSeconds = 3;

    /// <summary>
    /// The unit for which the video was started, kept apart from SelectedUnit because the choice
    /// can change before the result arrives.
    /// </summary>
    private HangarUnit? videoUpgradeUnit;
    private float levelUpMarkSecondsLeft;

    private void BindUpgradeButtons()
    {
        Get<Button>("btnUpLevel").AddClick(OnUpLevel);
        // The ship or wingman gains its level even if the page has closed or shows another one when the video is over.
        VideoButton.NotifiesAfterDestroy = true;
        // The second callback stores the unit and the first reads it. The field is read when the
        // result comes in, not when the buttons are bound.
        VideoButton.newAddVideoPlayCallBack(isWatched => OnAdUpLevel(videoUpgradeUnit, isWatched), () => videoUpgradeUnit = SelectedUnit);
        Get<Button>("btnUpStar").AddClick(OnUpStar);
        Get<Button>("btnUnLock").AddClick(OnUnlock);
    }

    private void OnUpLevel()
    {
        if (SelectedUnit is not { } unit)
            return;
        // Only a successful rise leaves the button held, so that holding it can go on to further
        // levels. An unmet requirement or a failed rise releases it.
        if (unit.LevelRequirementText.Length > 0)
            EasyFunction.ShowMessage(unit.LevelRequirementText);
        else if (UpLevel(unit, unit.TryUpLevel))
            return;
        // Releases the held button; otherwise the message would be shown again and again.
        Get<LongPressButton>("btnUpLevel").Release();
    }

    private void OnAdUpLevel(HangarUnit? unit, bool isWatched)
    {
        if (unit is not null && isWatched)
            UpLevel(unit, unit.UpLevelByVideo);
    }

    private bool UpLevel(HangarUnit unit, Func<bool> rise)
    {
        // Taken before the rise, because the effect shows the difference and the old values can't
        // be read afterwards.
        var effects = unit.UnlockedEffectCount;
        var before = unit.GetAttributes();
        if (!rise())
            return false;
        // The level has been gained although the page is gone, so this still counts as success;
        // there is just nothing left to draw.
        if (!isInstance || m_isDispose)
            return true;
        ShowSelectedUnit(isAnimated: false);
        // After a video, another unit may be on show. The page is redrawn for that one, but the
        // effect is left out.
        if (unit == SelectedUnit)
            PlayUpgradeEffect(unit, effects, before);
        return true;
    }

    private void PlayUpgradeEffect(HangarUnit unit, int effects, List<(EquipmentEnum Kind, int Value, int Gain)> before)
    {
        AutoSound.PlaySound(AudioDefine.ui_upgrade02_2037);
        ShowLevelUpMark(isNewEffect: unit.UnlockedEffectCount > effects);
        var gains = Get<RisingNumbers>("Gains");
        // Pairs the attributes by position, so GetAttributes must keep its order across a rise.
        // Attack from 120 to 135 adds a line for 15; an unchanged value adds none.
        foreach (var (was, now) in before.Zip(unit.GetAttributes()))
            if (now.Value > was.Value)
                gains.AddLine(EquipmentProperties.ToString(now.Kind, now.Value - was.Value, plus: true));
    }

    private void ShowLevelUpMark(bool isNewEffect)
    {
        Get("UpLevelImg").SetActive(!isNewEffect);
        Get("GetPropImg").SetActive(isNewEffect);
        Get<ClipPlayer>("Flash").Play();
        // Sets the time anew instead of adding to it, so the mark goes 3 seconds after the last of
        // several quick levels.
        levelUpMarkSecondsLeft = LevelUpMarkSeconds;
    }

    private void TickLevelUpMark()
    {
        if (levelUpMarkSecondsLeft <= 0)
            return;
        levelUpMarkSecondsLeft -= Time.Delta;
        if (levelUpMarkSecondsLeft <= 0)
            HideLevelUpMarks();
    }

    private void HideLevelUpMarks()
    {
        // Also stops the countdown, so that TickLevelUpMark has nothing more to do.
        levelUpMarkSecondsLeft = 0;
        Get("UpLevelImg").SetActive(false);
        Get("GetPropImg").SetActive(false);
    }

    private void OnUpStar()
    {
        if (SelectedUnit is not { } unit)
            return;
        // The order of the checks decides what the player sees: the last star leads to
        // ShipMegaEvolveUI, then the first lacking item is shown, and only then is the page
        // checked. Array.Find returns the default value if nothing is lacking, which the pattern
        // for ID rejects.
        if (unit.IsStarMax)
            UIModule.Show<ShipMegaEvolveUI>(unit.Kind, unit.Id);
        else if (Array.Find(ToPriceItems(unit.NextStarPrice), static item => !UserItemControl.IsItemEnough(item.ID, item.Num)) is { ID: not 0 } lacking)
            UserItemControl.ShowLackingItem(lacking.ID);
        else if (HomeControl.CheckJumpUI(UIEnum.ShipUpStarUI, showMessage: true))
            OpenStarUpPage(unit);
    }

    private void OpenStarUpPage(HangarUnit unit)
    {
        // The model is released and this page closed before the star page is asked for.
        ReleaseModel();
        CloseSelf();
        OpenScreen(UIEnum.ShipUpStarUI, unit.Kind, unit.TableRow);
    }

    private void OnUnlock()
    {
        if (SelectedUnit is { } unit && unit.TryUnlock())
            ShowAndSaveUnlockedUnit(unit);
    }

    private void OnPurchaseFinished(HangarUnit unit, bool isPaid)
    {
        if (!isPaid)
            return;
        // The unit is given first, so that the display and the save below already include it.
        unit.GivePurchased();
        ShowAndSaveUnlockedUnit(unit);
    }

    // Shows and saves at once what the player has paid for, so that the player never pays a second time.
    private void ShowAndSaveUnlockedUnit(HangarUnit unit)
    {
        StripCells[selectedIndex].Refresh();
        ShowUnitDetails(unit);
        UIModule.Show<GetShipUI>(unit.Kind, unit.TableRow);
        CloudSaveManager.Instance.SaveToCloud();
    }
}
