namespace Proj_pavik.UI.MainMenu;

/// <summary>A mission of the pass fund with its three rewards.</summary>
public sealed class PassFundItem : BaseItem
{
    /// <param name="onTaken">Called when the player has taken one of the rewards.</param>
    public void SetData(int row, Action onTaken)
    {
        Get<Text>("text_stageId").Content = PassFundControl.funds[row - 1].MissionDes;
        Get<KitIndicator>("Step").IsLit = PassFundControl.CheckMissionFinish(row);
        int[] tracks = [PassFundControl.FreeTrack, PassFundControl.MediumTrack, PassFundControl.LargeTrack];
        Cells<PassFundRewardItem>("Rewards").Show(tracks, (cell, track) => cell.SetData(row, track, onTaken));
    }
}
