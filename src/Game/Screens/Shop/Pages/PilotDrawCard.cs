namespace Proj_pavik.UI.MainMenu;

/// <summary>A card that looks like a letter. It turns over and shows one of the rewards that the player has drawn in <see cref="PilotDrawPage"/>.</summary>
public sealed class PilotDrawCard : BaseItem
{
    private const float HalfTurnSeconds = 0.08f;
    private const float GrowSeconds = 0.25f;
    private const float GrownScale = 1.25f;

    private UserItemData drawnReward;

    private KitCell Cell => Get<KitCell>("Cell");

    private Transform Face => Cell.Transform;

    public void ShowLetter(int letter, UserItemData answer)
    {
        drawnReward = answer;
        Cell.IsChosen = false;
        Face.LocalScale = Vector3.One;
        ShowItem(letter, count: "");
    }

    /// <param name="isBest">Whether this is the best reward of the draw. If so, the cell grows after it has turned over.</param>
    public void TurnOver(bool isBest)
    {
        var turn = new Sequence()
            .Append(Face.TweenScaleX(0, HalfTurnSeconds))
            .AppendCall(() => ShowItem(drawnReward.ID, drawnReward.Num > 1 ? $"x{drawnReward.Num}" : ""))
            .Append(Face.TweenScaleX(1, HalfTurnSeconds));
        if (isBest)
            turn.AppendCall(() => Cell.IsChosen = true).Append(Face.TweenScale(GrownScale, GrowSeconds));
        turn.UseUnscaledTime().EndWhenDestroyed(gameObject);
    }

    private void ShowItem(int item, string count)
    {
        if (STRItemDictionary.GetParam(item) is { } row)
            Cell.Show(row.Rate, row.Sprite, count);
    }
}
