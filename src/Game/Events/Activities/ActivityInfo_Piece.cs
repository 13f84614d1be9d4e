using System.Globalization;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>An event about one ship: missions to improve it, and offers that open one after another.</summary>
public sealed class ActivityInfo_Piece : ActivityInfo
{
    public int ShipId { get; private set; }

    public int ShipPackId { get; private set; }

    /// <summary>The name of the drawing that shows the ship.</summary>
    public string EffName { get; private set; } = "";

    /// <summary>The title of the event, as the key of a localised text.</summary>
    public string Title { get; private set; } = "";

    public List<int> MissionIds { get; private set; } = [];

    public List<int> PurchaseIds { get; private set; } = [];

    private static PieceActControl PieceActControl => PieceActControl.I;

    public override void ParseActParam(string? text)
    {
        if (SplitFields(text, 6) is not [var ship, var pack, var effect, var title, var missions, var purchases, ..])
            return;
        ShipId = int.Parse(ship, CultureInfo.InvariantCulture);
        ShipPackId = int.Parse(pack, CultureInfo.InvariantCulture);
        EffName = effect;
        Title = title;
        MissionIds = ParseIds(missions);
        PurchaseIds = ParseIds(purchases);
    }

    public override void CheckJumpUp() => PieceActControl.RegistPop(this);

    public override bool CheckHasReward() => false;

    public override void JumpToUI() => FerroxEntry.GetModule<UIModule>().Show<PieceActiveUI>(this);

    public override void ResetActive()
    {
        PieceActControl.ResetActiveMissionState(this);
        PieceActControl.ResetPayMissionRewards(this);
    }

    public override int CountClaimableRewards() => PieceActControl.CountClaimableRewards(this);

    public override int[] ClaimRemainingRewards() => PieceActControl.ClaimRemainingRewards(this);

    public void SortMissionIds()
    {
        if (MissionIds.Count > 0)
            MissionIds = PieceActControl.SortMissionList(Config.id, MissionIds);
    }
}
