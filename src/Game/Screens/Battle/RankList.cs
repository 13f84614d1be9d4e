using System.Collections;

namespace Proj_pavik;

/// <summary>Shows how the player's rank on the offline leaderboard rises after a win.</summary>
public sealed class RankList : Component
{
    private const int DefaultPlayerRowIndex = 2;
    private const int MaxAnimatedSteps = 100;
    private const float StartDelaySeconds = 0.5f;
    private const float ClimbSeconds = 1.5f;
    private const float RaiseSeconds = 0.3f;
    private const float PopSeconds = 0.5f;
    private const float SettleSeconds = 0.2f;
    private const float RaisedScale = 1.2f;
    private const float PoppedScale = 1.5f;

    /// <summary>The text with the number of places that the player has gained.</summary>
    public Text Score = null!;

    /// <summary>The arrow beside <see cref="Score"/>.</summary>
    public Image jiantou = null!;

    private RankingItem[] rankItems = [];
    private RankingItem playerItem = null!;

    private static RankingControl RankingControl => RankingControl.I;

    /// <summary>Shows the player's rank before the win, and then how the player rises to the new rank.</summary>
    public void SetData()
    {
        var bots = RankingControl.GetBotData();
        var rank = RankingControl.RankBeforeWin;
        var goal = RankingControl.GetCurRanknum();
        Score.Content = $"{rank - goal}";
        Score.SceneObject.SetActive(rank > goal);
        jiantou.SceneObject.SetActive(rank > goal);
        ShowRanks(rank, bots);
        StartRoutine(AnimateRise(rank, goal, Math.Min(rank - goal, MaxAnimatedSteps)));
    }

    protected override void OnCreated() => rankItems = [.. SceneObject.GetComponentsInChildren<RankingItem>(includeInactive: true)];

    private void ShowRanks(int rank, BotConfig[] bots)
    {
        // Near the top, there are fewer ranks above the player, so the player's row stands higher in the list.
        var playerRow = Math.Min(rank - 1, DefaultPlayerRowIndex);
        var others = bots.AsEnumerable().GetEnumerator();
        foreach (var (row, item) in rankItems.Index())
        {
            if (row == playerRow)
                continue;
            item.SetNormalItem(row);
            others.MoveNext();
            item.SetData(rank + row - playerRow, others.Current);
        }

        playerItem = rankItems[playerRow];
        playerItem.SetPlayerItemData(rank);
        playerItem.SetPlayerItem();
        Score.Transform.SetParent(playerItem.Transform, keepWorld: false);
        jiantou.Transform.SetParent(playerItem.Transform, keepWorld: false);
    }

    private IEnumerator AnimateRise(int rank, int goal, int steps)
    {
        var pause = ClimbSeconds / (steps + 1);
        if (steps > 0)
        {
            yield return Wait.RealSeconds(StartDelaySeconds);
            playerItem.Transform.TweenScale(RaisedScale, RaiseSeconds).UseUnscaledTime();
            yield return Wait.RealSeconds(RaiseSeconds);
        }

        for (var left = steps; left > 0; left--)
        {
            yield return Wait.RealSeconds(pause);
            var next = left == 1 ? goal : Utils_Random.GetRandom(goal + left, rank) - 1;
            ShowRanks(next, RankingControl.GetRankBotInfo(next, rank));
            playerItem.Transform.LocalScale = new Vector3(RaisedScale);
            rank = next;
        }

        RankingControl.SetData();
        yield return Wait.RealSeconds(pause);
        new Sequence()
            .Append(playerItem.Transform.TweenScale(PoppedScale, PopSeconds))
            .Append(playerItem.Transform.TweenScale(1, SettleSeconds))
            .Ease(Easing.QuadIn).UseUnscaledTime();
    }
}
