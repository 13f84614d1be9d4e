using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Lets the player try a ship.</summary>
public sealed class ModelTrialControl : ModelBaseControl<ModelTrialControl>
{
    public ModelTrialControl() => StartKey = "ModelTrial";

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    private protected override IEnumerable<UserItemData> CountRewards() => [];
}
