/*
 * Splits loading into sending requests and waiting for them, so a caller's coroutine first calls
 * Request and then yields one of the waits.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Requests pages of the ladder's leaderboard, and makes the player wait for them, but only for a few seconds.</summary>
internal static class LeaderboardPageLoader
{
    private const float TimeoutSeconds = 5;

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    public static void Request(params ReadOnlySpan<int> pages)
    {
        foreach (var page in pages)
            NewInfinityControl.GetRankDataRequest(RankCategory.Total, page, NewInfinityControl.PageCount);
    }

    public static IEnumerator WaitForPages(params int[] pages) => WaitUntilAnswered(() => !Array.Exists(pages, NewInfinityControl.IsRankPageAwaited));

    public static IEnumerator WaitUntilAnswered(Func<bool> isAnswered)
    {
        // If the answer is already there, the waiting page isn't shown at all.
        if (isAnswered())
            yield break;
        var isLate = false;
        EasyFunction.ShowWaitingPage(true, TimeoutSeconds, () => isLate = true);
        // Checks once per frame. The wait also ends when the callback has set isLate, so callers
        // must cope with data that hasn't come.
        while (!isLate && !isAnswered())
            yield return null;
        EasyFunction.ShowWaitingPage(false);
    }
}
