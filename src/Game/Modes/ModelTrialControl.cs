using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Battles in which the player tries a ship or a wingman.</summary>
public sealed class ModelTrialControl : ModelBaseControl<ModelTrialControl>
{
    public ModelTrialControl() => StartKey = "ModelTrial";

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    private protected override IEnumerable<UserItemData> CalculateRewards() => [];
}
